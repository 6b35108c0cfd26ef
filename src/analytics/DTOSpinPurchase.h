#pragma once

#include <string>

#include "analytics/AnalyticsBaseParameters.h"

namespace analytics {

// The wheel of fortune was turned.
struct DTOSpinPurchase : AnalyticsBaseParameters {
    int timeToEnd = 0;
    int spinStatus = 1;  // 2: it was paid for
    int isAuto = 0;
    std::string segment;  // of the player
};

}  // namespace analytics
