#pragma once

#include <cstdint>
#include <string>

#include "analytics/AnalyticsBaseParameters.h"

namespace analytics {

// A season's player has reached one more of its goals.
struct DTOBattlePassProgress : AnalyticsBaseParameters {
    std::string battlePassName;
    bool goldKey = false;   // its ticket was bought
    int stageComplete = 0;  // goals reached
    std::int64_t timeToEnd = 0;
    int levelComplete = 0;  // levels played since it began
};

}  // namespace analytics
