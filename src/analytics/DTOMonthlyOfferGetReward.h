#pragma once

#include <string>

#include "analytics/AnalyticsBaseParameters.h"

namespace analytics {

// What was bought for a month has brought something.
struct DTOMonthlyOfferGetReward : AnalyticsBaseParameters {
    int reward = 0;  // so much of it
    std::string rewardType;
    int progress = 0;   // so many days have brought something
    int rewardDay = 0;  // days since it was bought
};

}  // namespace analytics
