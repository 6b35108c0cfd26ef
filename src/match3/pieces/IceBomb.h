#pragma once

#include "engine/draw/PictureName.h"
#include "match3/pieces/Chip.h"

namespace match3 {

// A bomb of frost: whoever doesn't break it within so many moves has its place and the four cells
// around it under ice.
class IceBomb : public Chip {
    REFLECTED(Chip)

    std::vector<engine::PictureName> stages;  // by the hits that it still takes

    void Initialize(const CellData* cell) override;
    int HP() const { return _healthPoint; }
    int Levels() const override { return _healthPoint; }

    bool DoMatchNear(int) override;
    bool DoExplode(Interact::ExplosionInfo explosion) override;

    void WhenCreated() override;

private:
    void Attack();
    engine::Routine ShowHit();
    void OnMoveHandler(int before, int now);
    engine::Routine Freeze();

    int _healthPoint = 0;
    int _freezeMoveDelay = 0;      // moves left
    bool _attackCooldown = false;  // the last hit is still being shown
};

}  // namespace match3
