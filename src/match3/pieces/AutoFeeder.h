#pragma once

#include "engine/draw/PictureName.h"
#include "match3/pieces/Chip.h"

namespace match3 {

// A trough with something good for ladybirds. Each match beside it and each explosion brings one
// to the goal; then the trough is empty and goes.
class AutoFeeder : public Chip {
    REFLECTED(Chip)

    int level = 1;                              // ladybirds that are still to come
    std::vector<engine::PictureName> fillings;  // the emptiest first

    void Initialize(const CellData* cell) override;
    int Levels() const override { return level; }

    bool DoMatch(Interact::MatchInfo) override { return true; }
    bool DoExplode(Interact::ExplosionInfo explosion) override;
    bool DoMatchNear(int) override;
    bool DoClick(IHandlerVisitor& visitor) override { return TellClick(visitor); }

private:
    void Attack();
    void SetFilled();

    int startLevel = 1;
};

}  // namespace match3
