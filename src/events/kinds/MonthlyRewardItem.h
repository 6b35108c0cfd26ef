#pragma once

#include "events/EventStarter.h"

namespace events {

struct MonthlyRewardData : EventStarterData {
    REFLECTED(EventStarterData)
    int rewardProgress = 0;
};

// What somebody has bought for many days: its DailyRunnerPart brings something on each of them,
// from the next one on. Days begin at midnight in UTC. It is sold as an EventSource: so many
// seconds.
class MonthlyRewardItem : public EventStarter {
    REFLECTED(EventStarter)

    int rewardProgress = 0;     // so many days have brought something
    std::string iapProductKey;  // what was bought. Statistics want to know what it gave at once

    // The last day counts whole, however early in the day it was bought.
    std::int64_t EndDate() const override;
    void StartEvent() override;

    int GetRewardsLeft() const;  // so many were bought, one a day, and haven't come yet

    std::unique_ptr<EventData::SEvent> CreateNewSaveData() const override;
    void Load(const EventData::SEvent& record) override;
    void Save(EventData::SEvent& record) const override;
};

}  // namespace events
