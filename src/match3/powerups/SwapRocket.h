#pragma once

#include "match3/pieces/Chip.h"

namespace match3 {

// Dragged to a side it flies there, hits all that it passes and explodes at the edge of the board.
// That costs a move.
class SwapRocket : public Chip {
    REFLECTED(Chip)

    int explosionRadius = 1;
    int rainbowEnergy = 2;         // for the level's bottle
    float speed = 5;               // units of the world in a second
    float rocketDestroyDelay = 3;  // seconds in which its trail fades

    // Once, and only while there is a move left.
    void Activate(Side side);

    bool DoExplode(Interact::ExplosionInfo) override { return true; }
    bool DoClick(IHandlerVisitor& visitor) override;
    bool DoSwap(IHandlerVisitor& visitor, Side side) override { return TellSwap(visitor, side); }

private:
    engine::Routine DestroyLine(Side side);
    engine::Routine MoveTo(engine::Vec3 place);
    float ExplodeAt(Slot& slot, Side side, int count);

    bool _activated = false;
};

}  // namespace match3
