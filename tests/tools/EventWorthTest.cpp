/*
 * Has EventTrial play each event of the settings with 500 as the number of times, and expects that
 * none of them PrintsMoney.
 */
#include "tools/events/worth/EventWorth.h"

#include "core/util/Settings.h"
#include "events/SpecialEventSettings.h"
#include "tests/flow/WholeGame.h"

namespace tools {

class EventWorthTest : public flow::WholeGame {};

TEST_F(EventWorthTest, NobodyCanBuyChancesForEver) {
    Start game(*this, "phone");
    constexpr int Times = 500;
    int withGifts = 0;
    for (const events::EventItem* event :
         core::Settings::Get<events::SpecialEventSettings>().ReadAll()) {
        const EventWorth worth = EventTrial::Play(event->id, Times);
        EXPECT_FALSE(worth.PrintsMoney()) << event->id << ", " << worth.Told(Times);
        withGifts += worth.HasGifts();
    }
    // Without this the test would also pass on an empty list, or on events that give nothing.
    EXPECT_GT(withGifts, 5);
}

}  // namespace tools
