#include "events/kinds/LevelCompleteEventItem.h"

#include "analytics/AnalyticsController.h"
#include "analytics/DTOLineProgress.h"
#include "game/LevelLines.h"
#include "game/purchases/IAPHistory.h"

namespace events {

FIELDS(LevelCompleteEventItem)
FIELDS(LevelCompleteMatch3TaskLogic)

void LevelCompleteMatch3TaskLogic::SendRewardsBeforeConvert(
    std::vector<settings::LevelReward>& rewards) {
    if (collects->Progress() < collects->LastGift()) {
        CoreTaskLogicEventPart::SendRewardsBeforeConvert(rewards);
        Advance();
    }
    analytics::AnalyticsController::Call(
        &analytics::ILineEventHandler::LineProgress,
        {.timeToEnd = collects->GetSecondsLeft(),
         .lineId = collects->id,
         .progress = collects->Progress(),
         .levelId = game::LevelLines::Instance()->GetMatch3Level(),
         .isClientDepositor = game::IAPHistory::Saved().IsDepositor()});
}

}  // namespace events
