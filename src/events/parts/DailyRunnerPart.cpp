#include "account/GameServer.h"
#include "account/ReliableTimeUtility.h"
#include "core/graph/Holds.h"
#include "core/util/Settings.h"
#include "core/util/Whereabouts.h"
#include "engine/base/IfAlive.h"
#include "events/Days.h"
#include "events/kinds/MonthlyRewardItem.h"
#include "events/parts/ShowRewardPart.h"
#include "settings/GameSettings.h"
#include "story/graph/ActionManager.h"

namespace events {

// Once on each day that the player comes to the park, shows what the ShowRewardPart has for it.
class DailyRunnerPart : public EventPart {
    REFLECTED(EventPart)

    // So many seconds after the server has told the time the device's clock still counts.
    int serverRelevantTime = 1800;
    std::unique_ptr<core::ConditionNode> condition;

    // At the start of the game the server hasn't told the time yet.
    void OnInit() override {
        account::GameServer::Instance().OnSignOfLife.Add(this,
                                                         &DailyRunnerPart::LaunchTriggeredEvent);
    }
    void OnDisable() override { account::GameServer::Instance().OnSignOfLife.RemoveAll(this); }
    void StartEvent() override { LaunchTriggeredEvent(); }
    void UpdateEvent() override { LaunchTriggeredEvent(); }

private:
    void LaunchTriggeredEvent() {
        story::ActionManager::Afterwards(
            engine::IfAlive(this, &DailyRunnerPart::ShowWhatTheDayBrings));
    }

    void ShowWhatTheDayBrings() {
        auto& item = dynamic_cast<MonthlyRewardItem&>(*EventItem);
        const std::int64_t now = EventItem::GetCurrentTime();
        const std::int64_t last = item.launchTime == 0 ? item.StartDate() : item.launchTime;
        const bool isDue = Days::UtcAt(last) < Days::UtcAt(now);
        if (isDue && !item.Ended() && CanRun()) {
            item.GetPart<ShowRewardPart>()->ShowReward([&item, now] {
                item.launchTime = now;
                ++item.rewardProgress;
            });
        }
    }

    bool CanRun() const {
        return core::Whereabouts::IsInPark() && core::HoldsIfThere(condition) &&
               (core::Settings::Get<settings::GameSettings>().IsTest() ||
                account::ReliableTimeUtility::CheckRelevantTime(serverRelevantTime));
    }
};

FIELDS(DailyRunnerPart, serverRelevantTime, condition)

}  // namespace events
