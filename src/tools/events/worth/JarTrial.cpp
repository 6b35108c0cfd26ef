#include "events/piggybank/PiggyBankEventItem.h"
#include "tools/events/worth/EventWorth.h"

namespace tools {

// Somebody who fills it to the brim and buys it.
static void FillJar(events::PiggyBankEventItem& jar, EventWorth& worth) {
    constexpr int CoinsOfLevel = 20;  // what a won level pays, more or less
    const events::PiggyBankSegment& usual = *jar.m_Segments.back();
    const int coins = usual.balance.back().m_Max;
    worth.Takes(coins / (CoinsOfLevel * usual.m_Multipler));
    worth.BringsCoins(coins);
}

static const EventTrial fillJar(&FillJar);

}  // namespace tools
