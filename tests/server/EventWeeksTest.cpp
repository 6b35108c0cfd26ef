#include "server/game/EventWeeks.h"

#include <gtest/gtest.h>

#include <algorithm>

#include "engine/base/Clock.h"

namespace server {

class EventWeeksTest : public testing::Test {
protected:
    static constexpr std::int64_t Day = engine::Clock::Day;
    static constexpr std::int64_t Monday = 1'798'452'000;  // 28 December 2026, 10:00

    // Those that run at that time, "Click NightPicnic".
    std::string At(std::int64_t time) const {
        std::string found;
        for (const EventWeeks::Run& run : calendar.RunsAt(time, Monday + 2 * Day)) {
            if (run.start <= time && time < run.end) {
                found += (found.empty() ? "" : " ") + run.id;
            }
        }
        return found;
    }
    EventWeeks calendar{
        {{.whole = {"Season"}, .weekdays = "Duck", .quiet = "Cups", .sunday = "Soon"},
         {.whole = {"Season"}, .weekdays = "Click", .weekend = "Cabins"},
         {.whole = {"Jar"}}}};
};

TEST_F(EventWeeksTest, ChangesOnMondaysAndFridaysAndBeginsAgain) {
    EXPECT_EQ(At(Monday - 1), "NightPicnic Jar");  // before the first one
    EXPECT_EQ(At(Monday), "Click Duck Season Cups");
    EXPECT_EQ(At(Monday + 4 * Day), "NightPicnic Season Cups");
    EXPECT_EQ(At(Monday + 6 * Day), "NightPicnic Soon Season Cups");
    EXPECT_EQ(At(Monday + 7 * Day), "Click Season");
    EXPECT_EQ(At(Monday + 12 * Day), "NightPicnic Cabins Season");
    EXPECT_EQ(At(Monday + 15 * Day), "Click Jar");
    EXPECT_EQ(At(Monday + 21 * Day), "Click Duck Season Cups");
}

TEST_F(EventWeeksTest, LetsWhatGoesOnForWeeksRunOnce) {
    for (const std::int64_t day : {0, 6, 8, 13}) {
        const auto runs = calendar.RunsAt(Monday + day * Day, Monday);
        const auto season = std::ranges::find(runs, "Season", &EventWeeks::Run::id);
        ASSERT_NE(season, runs.end());
        EXPECT_EQ(season->start, Monday) << day;
        EXPECT_EQ(season->end, Monday + 14 * Day) << day;
    }
}

}  // namespace server
