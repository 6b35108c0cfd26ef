#include "events/streak/StreakEventItem.h"
#include "tools/events/worth/EventWorth.h"

namespace tools {

// Somebody who wins in a row until nothing more can come of it.
static void WinInARow(events::StreakEventItem& streak, EventWorth& worth) {
    worth.Takes(streak.MaxLevel);
    for (int step = 1; step <= streak.MaxLevel; ++step) {
        if (auto* pack = streak.GetReward(step)) {
            worth.Brings(*pack);
        }
    }
}

static const EventTrial winInARow(&WinInARow);

}  // namespace tools
