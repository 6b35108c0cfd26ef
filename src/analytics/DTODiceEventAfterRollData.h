/*
 * Carries the price, the bet and the outcome of one roll on top of the base parameters. Its
 * numbers start at 0, so an unset one looks like a real 0.
 */
#pragma once

#include <string>

#include "analytics/AnalyticsBaseParameters.h"

namespace analytics {

// The dice were rolled.
struct DTODiceEventAfterRollData : AnalyticsBaseParameters {
    int rollPrice = 0;
    int rollCurrency = 0;
    int xBet = 0;
    int ticketBalance = 0;
    int stage = 0;
    std::string rewardType;
    int rewardAmount = 0;
    int score = 0;
    int ranking = 0;
    int loop = 0;
    int loopComplete = 0;
    int result = 0;
    std::string groupId;

    std::string ToString() const;  // for the log
};

}  // namespace analytics
