#include "events/hotel/DogsHotel2EventPart.h"
#include "tools/events/worth/EventWorth.h"

namespace tools {

// Somebody who comes back for each goal.
static void WaitForAll(events::DogsHotel2EventPart& goals, EventWorth& worth) {
    for (events::DogsHotel2RewardData& goal : goals.Rewards) {
        worth.Takes(1);
        worth.Brings(goal.Pack);
    }
}

static const EventTrial waitForAll(&WaitForAll);

}  // namespace tools
