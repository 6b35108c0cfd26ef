/*
 * Counts the size of one stage as steps and its reward as the gain.
 */
#include "events/infinity/InfinityLevelEventPart.h"
#include "events/infinity/InfinityLevelRewardPart.h"
#include "events/infinity/InfinityLevelsEventItem.h"
#include "tools/events/worth/EventWorth.h"

namespace tools {

// One stage: they are all alike.
static void PlayStage(events::InfinityLevelsEventItem& event, EventWorth& worth) {
    // The event must have both the level part and the reward part, as neither is checked.
    worth.Takes(event.GetPart<events::InfinityLevelEventPart>()->StageSize());
    worth.Brings(event.GetPart<events::InfinityLevelRewardPart>()->GetReward());
}

static const EventTrial playStage(&PlayStage);

}  // namespace tools
