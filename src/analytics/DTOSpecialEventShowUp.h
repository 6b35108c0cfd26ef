#pragma once

#include <cstdint>
#include <string>

#include "analytics/AnalyticsBaseParameters.h"

namespace analytics {

// The window of a live event was opened.
struct DTOSpecialEventShowUp : AnalyticsBaseParameters {
    std::string eventName;
    int isAuto = 0;  // 0: by the game, 1: by the player
    std::int64_t timeToEnd = 0;
};

}  // namespace analytics
