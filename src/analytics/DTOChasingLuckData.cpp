/*
 * Writes the card event's own fields as one line, filling {0} to {4} in argument order.
 */
#include "analytics/DTOChasingLuckData.h"

#include "engine/base/Format.h"

namespace analytics {

std::string DTOChasingLuckData::ToString() const {
    return engine::Format(
        "action {0}, card_reward {1}, reward_amount {2}, roundId {3}, timeToEnd {4}", action,
        cardReward, rewardAmount, roundId, timeToEnd);
}

}  // namespace analytics
