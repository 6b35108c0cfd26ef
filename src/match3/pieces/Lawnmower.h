#pragma once

#include "match3/pieces/Chip.h"

namespace match3 {

// It waits until its tank is full. Then it mows straight ahead as far as it can, blows up there,
// and counts. Nothing else moves or breaks it.
class Lawnmower : public Chip {
    REFLECTED(Chip)

    float moveSpeed = 4;  // units of the world in a second, unless the level says so

    // Throws std::invalid_argument when the level doesn't say where it goes.
    void Initialize(const CellData* cell) override;

    int TargetColor() const;
    MoveDirection Direction() const { return _moveDirection; }
    int Levels() const override;  // fruit that is missing
    float WayMade() const;        // so full is its tank
    bool Activated() const { return _activated; }

    bool DoExplode(Interact::ExplosionInfo) override { return true; }
    bool DoMatchNear(int) override { return true; }
    bool DoClick(IHandlerVisitor& visitor) override { return TellClick(visitor); }

private:
    void Dress() const;
    engine::Routine DestroyLine();
    Slot* NextSlot(const Slot& slot) const;
    float ExplodeAt(Slot& slot, int steps);

    MoveDirection _moveDirection = MoveDirection::Right;
    int _destroyExplosionRadius = 0;
    bool _activated = false;
};

}  // namespace match3
