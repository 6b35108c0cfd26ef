#include "account/ReliableTimeUtility.h"
#include "core/graph/Holds.h"
#include "core/util/InvokeHelper.h"
#include "core/util/SavedTime.h"
#include "core/util/Settings.h"
#include "core/util/Whereabouts.h"
#include "engine/base/IfAlive.h"
#include "events/Days.h"
#include "events/kinds/MonthlyRewardItem.h"
#include "events/parts/ShowRewardPart.h"
#include "settings/GameSettings.h"

namespace events {

// Once on each day that the player comes to the park, shows what the ShowRewardPart has for it.
class DailyRunnerPart : public EventPart {
    REFLECTED(EventPart)

    // So many seconds after the server has told the time the device's clock still counts. 0:
    // always. Whoever turns it gets what he has bought sooner, but no more of it.
    int serverRelevantTime = 0;
    std::unique_ptr<core::ConditionNode> condition;

    // A day may begin while the player is in the park, and the server tell the time a little later.
    void OnInit() override {
        constexpr float Pause = 10;
        looks = core::InvokeHelper::Invoke(
            engine::IfAlive(this, &DailyRunnerPart::LaunchTriggeredEvent), Pause,
            core::Repeat::Again);
    }
    void OnDisable() override { core::InvokeHelper::StopRepeatedInvoke(looks); }
    void StartEvent() override { LaunchTriggeredEvent(); }
    void UpdateEvent() override { LaunchTriggeredEvent(); }

private:
    void LaunchTriggeredEvent() {
        EventItem->Afterwards([this] { ShowWhatTheDayBrings(); });
    }

    void ShowWhatTheDayBrings() {
        auto& item = dynamic_cast<MonthlyRewardItem&>(*EventItem);
        const std::int64_t now = EventItem::GetCurrentTime();
        core::SavedTime::Since(item.launchTime);
        if (item.launchTime == 0 && item.StartDate() > now) {
            item.launchTime = now;  // the clock was ahead when it was bought
        }
        const std::int64_t last = item.launchTime == 0 ? item.StartDate() : item.launchTime;
        const bool isDue = Days::UtcAt(last) < Days::UtcAt(now) && item.GetRewardsLeft() > 0;
        if (isDue && !item.Ended() && CanRun()) {
            item.GetPart<ShowRewardPart>()->ShowReward([&item, now] {
                item.launchTime = now;
                ++item.rewardProgress;
            });
        }
    }

    bool CanRun() const {
        return core::Whereabouts::IsInPark() && core::HoldsIfThere(condition) &&
               (serverRelevantTime == 0 || core::Settings::Get<settings::GameSettings>().IsTest() ||
                account::ReliableTimeUtility::CheckRelevantTime(serverRelevantTime));
    }

    int looks = 0;  // the repeated call
};

FIELDS(DailyRunnerPart, serverRelevantTime, condition)

}  // namespace events
