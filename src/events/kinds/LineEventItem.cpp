#include "engine/base/FindIn.h"
#include "events/EventReport.h"
#include "events/kinds/LevelCompleteEventItem.h"
#include "events/parts/RewardPart.h"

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
        analytics::DTOSpecialEvent report = EventReport::Of(*collects, EventReport::ReceivedReward);
        report.levelsTillNextReward = isLast ? 0 : (&reached + 1)->level - reached.level;
        for (const game::Product& product : reached.pack.Products()) {
            report.rewards.push_back({product.Source()->Id(), product.Count()});
        }
        EventReport::Send(report);
    }
};

FIELDS(LineEventItem)
FIELDS(IndependenceDay2019EventItem)
FIELDS(LineMatch3TaskLogic)

}  // namespace events
