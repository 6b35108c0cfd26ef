#include "analytics/AnalyticsController.h"
#include "analytics/DTOLineProgress.h"
#include "events/kinds/CollectEventItem.h"
#include "events/parts/CoreTaskLogicEventPart.h"
#include "game/LevelLines.h"
#include "game/purchases/IAPHistory.h"

namespace events {

// Won levels bring its gifts, and with the last one it is over.
class LevelCompleteEventItem : public CollectEventItem {
    REFLECTED(CollectEventItem)

    bool IsEventEnd() const override { return HasAllGifts() || CollectEventItem::IsEventEnd(); }
};

// Each won level is one more for a CollectEventItem.
class LevelCompleteMatch3TaskLogic : public CoreTaskLogicEventPart {
    REFLECTED(CoreTaskLogicEventPart)

    void OnInit() override { collects = dynamic_cast<CollectEventItem*>(EventItem.Get()); }
    bool IsLogicAvailable() const override { return collects && collects->IsActive(); }

    void SendRewardsBeforeConvert(std::vector<settings::LevelReward>& rewards) override {
        if (collects->Progress() < collects->LastGift()) {
            CoreTaskLogicEventPart::SendRewardsBeforeConvert(rewards);
            collects->AddProgress(1);
        }
        analytics::AnalyticsController::Call(
            &analytics::ILineEventHandler::LineProgress,
            {.timeToEnd = collects->GetSecondsLeft(),
             .lineId = collects->id,
             .progress = collects->Progress(),
             .levelId = game::LevelLines::Instance()->GetMatch3Level(),
             .isClientDepositor = game::IAPHistory::Saved().IsDepositor()});
    }

private:
    engine::Ref<CollectEventItem> collects;
};

FIELDS(LevelCompleteEventItem)
FIELDS(LevelCompleteMatch3TaskLogic)

}  // namespace events
