#pragma once

#include <string>

#include "analytics/AnalyticsBaseParameters.h"

namespace analytics {

// A card was opened, or a round paid for.
struct DTOChasingLuckData : AnalyticsBaseParameters {
    std::string action;
    std::string cardReward;
    int rewardAmount = 0;
    int roundId = 0;
    int timeToEnd = 0;

    std::string ToString() const;  // for the log
};

}  // namespace analytics
