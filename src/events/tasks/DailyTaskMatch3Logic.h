#pragma once

#include "events/parts/CoreTaskLogicEventPart.h"
#include "events/tasks/DailyTaskSubEventItem.h"

namespace events {

// Counts for a task in the levels that are played while it runs. Whoever derives from it hears of
// what happens on the board and calls IncrementProgress(), or counts the win itself.
class DailyTaskMatch3Logic : public CoreTaskLogicEventPart {
    REFLECTED(CoreTaskLogicEventPart)

    bool _addOnLevelCompleteOnly = false;  // else it counts as well when the level is lost

    void OnInit() override { eventItem = dynamic_cast<DailyTaskSubEventItem*>(EventItem.Get()); }
    void StartLevel() override;
    // The save has to know it: the game may end among the coins.
    void SendRewardsBeforeConvert(std::vector<settings::LevelReward>& rewards) override;

protected:
    virtual void WhenWon() {}
    void IncrementProgress();

    engine::Ref<DailyTaskSubEventItem> eventItem;

private:
    int _addProgress = 0;  // that is held back
    bool isWon = false;    // moves and bombs still become coins, and may clear more
};

}  // namespace events
