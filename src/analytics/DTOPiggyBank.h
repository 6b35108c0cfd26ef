#pragma once

#include <cstdint>
#include <string>

#include "analytics/AnalyticsBaseParameters.h"

namespace analytics {

// A won level has put coins into the jar.
struct DTOPiggyBankProgress : AnalyticsBaseParameters {
    std::string type;      // the event
    int progress = 0;      // the coins in it
    int checkpoint_1 = 0;  // from so many on it can be bought
    int max_coins = 0;
    bool isAvailable = false;  // now
    std::int64_t timeToEnd = 0;
    bool specialOfferAvailable = false;  // in the park, with an end
};

// What came of buying it.
struct DTOPiggyBankPurchase : AnalyticsBaseParameters {
    float price = 0;   // in US dollars
    std::string type;  // the event and the player's group
    int progress = 0;  // the coins in it before
    std::int64_t timeToEnd = 0;
    bool isAuto = false;  // it had opened by itself
    std::string result;
    bool newDepositor = false;  // the first purchase
    bool specialOfferAvailable = false;
};

}  // namespace analytics
