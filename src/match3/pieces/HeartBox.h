#pragma once

#include "engine/draw/PictureName.h"
#include "match3/pieces/Chip.h"

namespace match3 {

// A heart in stone. Only explosions break the stone; the bare heart a match beside it frees too.
class HeartBox : public Chip {
    REFLECTED(Chip)

    std::vector<engine::PictureName> stageList;  // by the hits that it still takes

    void Initialize(const CellData* cell) override;
    int Levels() const override { return _healthPoint; }
    bool StoneBlocked() const { return _healthPoint > MatchNearReactThreshold; }

    bool DoMatchNear(int) override;
    bool DoExplode(Interact::ExplosionInfo explosion) override;
    bool DoClick(IHandlerVisitor& visitor) override { return TellClick(visitor); }

private:
    static constexpr int MinHP = 0, MaxHP = 3, MatchNearReactThreshold = 1;

    void Attack();
    engine::Routine ShowHit();
    engine::Routine CollectHeart();

    int _healthPoint = 0;
    bool _attackBlocked = false;  // the last hit is still being shown
};

}  // namespace match3
