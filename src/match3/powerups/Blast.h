#pragma once

#include <vector>

#include "engine/base/Ref.h"
#include "match3/board/Constants.h"
#include "match3/board/Interact.h"

namespace match3 {

class Slot;

// Explosions spread from their middle: what lies further away is hit later and pushed less.
// Distances count cells, also slanted ones.
struct Blast {
    // Others hear where a power-up goes off and what it reaches.
    static void TellActivation(Slot* from, Slot* to);

    static int Distance(Cell way);

    // Seconds from its beginning. Below 0 is as soon as possible, but never inside the call.
    static float DelayAt(int distance);

    // The cell lights up and is hit.
    static void Hit(Slot& slot, Interact::ExplosionInfo explosion);
    static void HitLater(Slot& slot, Interact::ExplosionInfo explosion, float delay);

    // All cells of the board, the nearest first: who breaks everything hits some in each step.
    static std::vector<engine::Ref<Slot>> NearestFirst(Cell middle);

    // Throws the cell's piece away from the middle; it swings back by itself.
    static void Push(const Slot& middle, const Slot& slot, float delay);

    // Around the cells that are hit the pieces only tremble.
    static void Shake(const Slot& middle, const Constants::Map& ring);
};

}  // namespace match3
