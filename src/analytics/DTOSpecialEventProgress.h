#pragma once

#include <string>

#include "analytics/AnalyticsBaseParameters.h"

namespace analytics {

// The player has bought something in the shop of a live event.
struct DTOSpecialEventProgress : AnalyticsBaseParameters {
    std::string customizationName;
    int currencySpent = 0;
    int progress = 0;      // things that he has from there
    int eventLevelId = 0;  // levels won since the event began
};

}  // namespace analytics
