#include "events/tasks/DailyTaskMatch3Logic.h"

#include <utility>

namespace events {

FIELDS(DailyTaskMatch3Logic, _addOnLevelCompleteOnly)

void DailyTaskMatch3Logic::StartLevel() {
    CoreTaskLogicEventPart::StartLevel();
    eventItem->ProgressBeforeLevel = eventItem->Progress;
    _addProgress = 0;
    isWon = false;
}

void DailyTaskMatch3Logic::SendRewardsBeforeConvert(std::vector<settings::LevelReward>& rewards) {
    CoreTaskLogicEventPart::SendRewardsBeforeConvert(rewards);
    isWon = true;
    eventItem->AddProgress(std::exchange(_addProgress, 0));
    WhenWon();
}

void DailyTaskMatch3Logic::IncrementProgress() {
    if (_addOnLevelCompleteOnly && !isWon) {
        ++_addProgress;
    } else {
        eventItem->AddProgress(1);
    }
}

}  // namespace events
