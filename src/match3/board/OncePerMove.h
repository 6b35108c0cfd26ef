#pragma once

#include <cstdint>
#include <limits>

#include "match3/board/Interact.h"

namespace match3 {

// Lets explosions through, but those marked `isOnce` only once for each number of moves left.
class OncePerMove {
public:
    bool Lets(Interact::ExplosionInfo explosion);

private:
    static constexpr std::int64_t Never = std::numeric_limits<std::int64_t>::max();
    std::int64_t lastMovesCount = Never;
};

}  // namespace match3
