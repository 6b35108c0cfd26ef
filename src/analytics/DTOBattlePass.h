/*
 * Carries what is reported about a battle pass, its window and its progress, each on top of the
 * fields inherited from AnalyticsBaseParameters.
 */
#pragma once

#include <string>

#include "analytics/AnalyticsBaseParameters.h"

namespace analytics {

struct DTOBattlePassWindow : AnalyticsBaseParameters {
    std::string battlePassName;
    std::string triggerId;
    int stage = 0;
    int timeToEnd = 0;
};

struct DTOBattlePassProgress : AnalyticsBaseParameters {
    std::string battlePassName;
    int goldKey = 0;
    int stageComplete = 0;
    int timeToEnd = 0;
    int levelComplete = 0;
};

}  // namespace analytics
