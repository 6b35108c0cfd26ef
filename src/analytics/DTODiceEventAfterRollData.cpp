/*
 * Writes the fields of a dice roll as one line of text, leaving out the inherited ones.
 */
#include "analytics/DTODiceEventAfterRollData.h"

#include "engine/base/Format.h"

namespace analytics {

std::string DTODiceEventAfterRollData::ToString() const {
    // Thirteen arguments fill {0} to {12} by position, so a new field needs its number and its
    // argument in matching places.
    return engine::Format(
        "stage: {0},   rewardType: {1},    rewardAmount: {2},  score: {3},ranking: {4}, "
        "loop: {5},          loopComplete: {6},  result: {7},groupId: {8}, rollPrice: {9},     "
        "rollCurrency {10},  xBet: {11},ticketBalance: {12}",
        stage, rewardType, rewardAmount, score, ranking, loop, loopComplete, result, groupId,
        rollPrice, rollCurrency, xBet, ticketBalance);
}

}  // namespace analytics
