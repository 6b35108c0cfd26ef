#include "events/parts/RewardPart.h"
#include "tools/events/worth/EventWorth.h"

namespace tools {

// Somebody who gets all the gifts.
static void TakeAll(events::RewardPart& gifts, EventWorth& worth) {
    worth.Takes(gifts.LastLevel());
    for (events::RewardEventData& gift : gifts.rewards) {
        worth.Brings(gift.pack);
    }
}

static const EventTrial takeAll(&TakeAll);

}  // namespace tools
