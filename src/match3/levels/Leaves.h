#pragma once

#include "game/PlayedLevel.h"

namespace match3 {

// In the animal's tournament each run costs lettuce leaves, where other levels take a life when
// they are lost.
struct Leaves {
    static bool ArePaidFor(const game::PlayedLevel& level);
    static bool AreEnough();  // for one more run
    static void Pay();        // for one; nothing when there are too few
};

}  // namespace match3
