#include "analytics/AnalyticsController.h"
#include "analytics/DTOSpecialEvent.h"
#include "engine/base/FindIn.h"
#include "events/kinds/LevelCompleteEventItem.h"
#include "events/parts/RewardPart.h"
#include "match3/levels/Match3AnalyiticsController.h"

namespace events {

// A line on which each won level leads one step further, and never back. Chests stand along it:
// UICompleteLevelPartWithGifts opens them where the level was won.
class LineEventItem : public LevelCompleteEventItem {
    REFLECTED(LevelCompleteEventItem)
};

// The line of another season.
class IndependenceDay2019EventItem : public LineEventItem {
    REFLECTED(LineEventItem)
};

class LineMatch3TaskLogic : public LevelCompleteMatch3TaskLogic {
    REFLECTED(LevelCompleteMatch3TaskLogic)

protected:
    void Advance() override {
        LevelCompleteMatch3TaskLogic::Advance();
        auto* gifts = collects->GetPart<RewardPart>();
        if (RewardEventData* reached =
                engine::FindIn(gifts->rewards, collects->Progress(), &RewardEventData::level)) {
            Report(*reached, *gifts);
        }
    }

private:
    void Report(RewardEventData& reached, const RewardPart& gifts) const {
        const bool isLast = reached.level == gifts.LastLevel();
        analytics::DTOSpecialEvent report{
            .taskId = collects->id,
            .taskActionId = "ReceivedReward",
            .levelsTillNextReward = isLast ? 0 : (&reached + 1)->level - reached.level};
        if (const auto* level = match3::Match3AnalyiticsController::Instance()) {
            report.typeId = level->trackData.typeId;
            report.levelVer = level->trackData.levelVersion;
            report.levelVerDate = level->trackData.levelDate;
        }
        for (const game::Product& product : reached.pack.Products()) {
            report.rewards.push_back({product.Source()->Id(), product.Count()});
        }
        analytics::AnalyticsController::Call(&analytics::ISpecialEventHandler::SpecialEvent,
                                             report);
    }
};

FIELDS(LineEventItem)
FIELDS(IndependenceDay2019EventItem)
FIELDS(LineMatch3TaskLogic)

}  // namespace events
