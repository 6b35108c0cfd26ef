#pragma once

#include <vector>

#include "engine/draw/PictureName.h"
#include "match3/pieces/Chip.h"

namespace match3 {

// A roll of turf. After its last hit it unrolls: jelly lies on its cell and on those around it.
class GrassCarpet : public Chip {
    REFLECTED(Chip)

    std::vector<engine::PictureName> sprites;  // by the hits that are left

    void Initialize(const CellData* cell) override;
    int Levels() const override { return hp > 1 ? hp : 0; }

    bool OnMatchNear(int) override;  // its covers don't hear of it
    bool DoExplode(Interact::ExplosionInfo explosion) override;
    bool DoClick(IHandlerVisitor& visitor) override { return TellClick(visitor); }

private:
    void Attack();
    engine::Routine Spawn();
    // Its own cell and those that can take jelly, the nearest first.
    std::vector<engine::Ref<Slot>> FindCells() const;

    int hp = 1;
};

}  // namespace match3
