#pragma once

#include "engine/draw/PictureName.h"
#include "match3/pieces/Chip.h"

namespace match3 {

// A compass whose arrow turns a quarter after each move. A match breaks it only where the arrow
// points; explosions always do.
class CompassChip : public Chip {
    REFLECTED(Chip)

    std::vector<engine::PictureName> layers;

    void Initialize(const CellData* cell) override;
    int Levels() const override { return _power; }
    int Receiver() const { return _receiver; }  // counted as Slot::matchSide

    void DestroyChip(Notify) override { TryRemove(); }
    bool DoMatch(Interact::MatchInfo) override { return true; }
    bool DoExplode(Interact::ExplosionInfo explosion) override;
    bool DoMatchNear(int) override;
    bool DoClick(IHandlerVisitor& visitor) override { return TellClick(visitor); }

private:
    void TryRemove();
    engine::Routine ChangeDirection();

    int _receiver = 0;
    int _power = 1;
};

}  // namespace match3
