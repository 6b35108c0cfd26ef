#pragma once

#include <cstdint>
#include <string>

namespace analytics {

// The window of a live event with a line of steps was opened.
struct DTOLineShowUp {
    bool isAuto = false;  // by the game, not by the player
    std::int64_t timeToEnd = 0;
    std::string lineId;
    int levelId = 0;  // the next one of the main line
    bool isClientDepositor = false;
};

}  // namespace analytics
