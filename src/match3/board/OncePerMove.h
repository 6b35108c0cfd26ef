#pragma once

#include <cstdint>
#include <limits>

#include "match3/board/Interact.h"

namespace match3 {

// Lets explosions through, but those marked `isOnce` only once in each move.
class OncePerMove {
public:
    bool Lets(Interact::ExplosionInfo explosion);

private:
    int lastMove = -1;
};

}  // namespace match3
