#pragma once

#include <string>

#include "analytics/AnalyticsBaseParameters.h"

namespace analytics {

// A task of a party has begun.
struct DTOVelmPartyTaskStart : AnalyticsBaseParameters {
    std::string taskId;
    int taskDay = 0;
    int amount = 0;  // its goal
};

// Its reward was taken, or the party is over.
struct DTOVelmPartyTaskEnd : AnalyticsBaseParameters {
    std::string taskId;
    int taskDay = 0;
    int completed = 0;  // 1: the player has the reward
    int amount = 0;
    int amountCollected = 0;
};

}  // namespace analytics
