#include <algorithm>
#include <set>

#include "core/util/Settings.h"
#include "engine/base/Clock.h"
#include "game/LevelLines.h"
#include "server/ReadFile.h"
#include "server/game/EventWeeks.h"
#include "tests/events/EventsInGame.h"

namespace events {

using server::EventWeeks;

// The weeks that ship, in the game that ships.
class EventCalendarTest : public EventsInGame {
protected:
    static constexpr std::int64_t Day = engine::Clock::Day;
    static constexpr std::int64_t Monday = 1'798'452'000;  // 28 December 2026, 10:00

    // Those that have begun for somebody who starts the game then.
    std::set<std::string> StartedAt(std::int64_t time) const {
        engine::Clock::UseVirtual(static_cast<double>(time));
        std::vector<EventGameServer::EventData> planned;
        for (const EventWeeks::Run& run : weeks.RunsAt(time, Monday)) {
            planned.push_back({run.id, run.priority, run.start * 1000, run.end * 1000});
        }
        EventController& events = *EventController::Instance();
        events.Clear();
        events.Restart();  // with what the save knows
        events.OnGotUpdatedEvents(planned);
        std::set<std::string> running;
        for (const EventItem* event : events.GetEvents()) {
            if (event->IsStarted() && !event->IsEventEnd()) {
                running.insert(event->id);
            }
        }
        return running;
    }
    std::vector<EventWeeks::Run> AllRuns() const {
        std::vector<EventWeeks::Run> all;
        for (int week = 0; week < std::ssize(weeks.weeks); ++week) {
            const auto runs = weeks.RunsAt(Monday + week * 7 * Day, Monday);
            all.insert(all.end(), runs.begin(), runs.end());
        }
        return all;
    }
    static void Reach(int level) { game::LevelLines::Instance()->SetMatch3Level(level); }

    EventWeeks weeks = server::ReadFile<EventWeeks>("content/tools/EventWeeks.txt");
};

TEST_F(EventCalendarTest, BringsEverybodySomethingAndNobodyTooMuch) {
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    for (const int level : {10, 15, 30, 40}) {
        Reach(level);
        for (int day = 0; day < 7 * std::ssize(weeks.weeks); ++day) {
            const std::set<std::string> running = StartedAt(Monday + day * Day + 3600);
            const std::string told = testing::PrintToString(running);
            EXPECT_GE(running.size(), 1) << "level " << level << ", day " << day;
            EXPECT_LE(running.size(), 4) << "level " << level << ", day " << day << ": " << told;
        }
    }
}

// Each of the two knows of the other by its conditions.
TEST_F(EventCalendarTest, NeverBringsAnEventTogetherWithWhatComesInItsPlace) {
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    Reach(40);
    std::int64_t monday = Monday + 3600;
    for (const EventWeeks::Week& week : weeks.weeks) {
        if (week.weekdays != EventWeeks::InsteadOnWeekdays) {
            EXPECT_FALSE(StartedAt(monday).contains(EventWeeks::InsteadOnWeekdays))
                << "with " << week.weekdays;
        }
        if (week.weekend != EventWeeks::InsteadAtWeekends) {
            EXPECT_FALSE(StartedAt(monday + 4 * Day).contains(EventWeeks::InsteadAtWeekends))
                << "with " << week.weekend;
        }
        monday += 7 * Day;
    }
}

TEST_F(EventCalendarTest, LeavesWhoeverWasTooEarlyWithWhatCameInstead) {
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    const std::int64_t start = Monday + 7 * Day;
    Reach(10);
    EXPECT_TRUE(StartedAt(start).contains("Click"));
    EventController::Instance()->Save();
    Reach(20);
    const std::set<std::string> nextDay = StartedAt(start + Day);
    EXPECT_TRUE(nextDay.contains("Click"));
    EXPECT_FALSE(nextDay.contains("OneDuck"));
    EXPECT_TRUE(StartedAt(start + 7 * Day).contains("WhatApples"));
}

// The last of their five days opens after 96 hours.
TEST_F(EventCalendarTest, GivesPartiesTimeForEachOfTheirDays) {
    for (const char* party : {"WhoseBirthday", "RainDate"}) {
        int times = 0;
        for (const EventWeeks::Run& run : AllRuns()) {
            if (run.id == party) {
                ++times;
                EXPECT_GE(run.end - run.start, 5 * Day) << party;
            }
        }
        EXPECT_GT(times, 0) << party;
    }
}

TEST_F(EventCalendarTest, KnowsOnlyEventsThatThereAre) {
    Start game(*this, "phone");
    for (const EventWeeks::Run& run : AllRuns()) {
        EXPECT_TRUE(core::Settings::Get<SpecialEventSettings>().GetItem(run.id)) << run.id;
    }
}

}  // namespace events
