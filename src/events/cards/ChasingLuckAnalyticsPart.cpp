#include "events/cards/ChasingLuckAnalyticsPart.h"

#include "analytics/AnalyticsController.h"
#include "analytics/DTOChasingLuckData.h"
#include "events/CompositeEventItem.h"
#include "game/products/DTOProduct.h"

namespace events {

FIELDS(ChasingLuckAnalyticsPart, triggerSourceId, cactusRewardId, noneRewardId)

void ChasingLuckAnalyticsPart::SendProgressAnalytics(const std::string& action, int roundId,
                                                     const ChasingLuckCardElement* card) const {
    const bool isEmpty = card && card->IsEmpty();
    analytics::AnalyticsController::Call(
        &analytics::IChasingLuckEventHandler::OnChasingLuckProgress,
        {.action = action,
         .cardReward = isEmpty ? cactusRewardId
                       : card  ? card->product->Source()->ProductName()
                               : noneRewardId,
         .rewardAmount = isEmpty ? 1
                         : card  ? card->product->Count()
                                 : 0,
         .roundId = roundId,
         .timeToEnd = static_cast<int>(EventItem->GetSecondsLeft())});
}

void ChasingLuckAnalyticsPart::SendPayment(const settings::PricePack& price,
                                           const std::string& triggerId) const {
    game::DTOProduct::Coins(price.Prices.front()->Price().value)
        .For(triggerId, triggerSourceId)
        .Report(game::Moved::Spent);
}

}  // namespace events
