#pragma once

#include "analytics/AnalyticsBaseParameters.h"

namespace analytics {

// One more of a collection was found.
struct DTOEventToyShop : AnalyticsBaseParameters {
    int toyId = 0;
    int toyCollected = 0;  // so many are there now
};

}  // namespace analytics
