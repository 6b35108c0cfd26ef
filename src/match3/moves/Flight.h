#pragma once

#include "engine/base/Vector.h"
#include "engine/scene/Routine.h"

namespace match3 {

class Chip;
class Slot;

// How something flies over the board to what wants it. Rules wait for it, so it takes as long
// where nobody looks.
struct Flight {
    static constexpr float SecondsOfPunch = 0.25f;  // first it is thrown up

    // Speed in units of the board a second. No two take equally long.
    static float Seconds(engine::Vec3 from, engine::Vec3 to, float speed);

    // A piece that has flown to a cell takes the place of the one that lies there.
    static engine::Routine Land(engine::Ref<Chip> piece, engine::Ref<Slot> slot);
};

}  // namespace match3
