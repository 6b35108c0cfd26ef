/*
 * Counts the match3Data.step of a chest as the steps to fill it, and its whole reward as the gain.
 */
#include "events/chests/ChestPart.h"
#include "tools/events/worth/EventWorth.h"

namespace tools {

// Somebody who fills one.
static void Fill(events::ChestPart& chest, EventWorth& worth) {
    worth.Takes(chest.match3Data.step);
    for (game::Product* product : chest.GetReward()) {
        worth.Brings(*product);
    }
}

static const EventTrial fill(&Fill);

}  // namespace tools
