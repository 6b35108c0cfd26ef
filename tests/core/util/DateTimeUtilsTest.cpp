/*
 * Checks the date helpers against a virtual clock instead of the real one. UseVirtual takes a
 * moment in UTC seconds and, if wanted, the zone's distance from UTC in seconds. The clock is
 * shared by the process, so each test that asks for the time sets it first.
 */
#include "core/util/DateTimeUtils.h"

#include <gmock/gmock.h>

#include "engine/base/Clock.h"

namespace core {

namespace Clock = engine::Clock;
using namespace std::chrono_literals;

constexpr std::int64_t Ides = 1615766400;  // 15 March 2021, 0:00

class DateTimeUtilsTest : public testing::Test {
protected:
};

TEST_F(DateTimeUtilsTest, TellsThePartOfTheLocalDay) {
    struct Case {
        int hour, minute;
        TimeOfDay part;
    };
    for (auto [hour, minute, part] : {Case{0, 0, TimeOfDay::Night},
                                      {5, 59, TimeOfDay::Night},
                                      {6, 0, TimeOfDay::Morning},
                                      {12, 0, TimeOfDay::Day},
                                      {17, 59, TimeOfDay::Day},
                                      {18, 0, TimeOfDay::Evening}}) {
        // The cases are in local time, so the zone is subtracted to get UTC: 6:00 local is set as
        // 4:00 UTC. Reading that as local time would give Night instead of Morning.
        int zone = 2 * 3600;
        Clock::UseVirtual(Ides + hour * 3600 + minute * 60 - zone, zone);
        // Asks for all four parts, so that exactly one of them may apply.
        for (TimeOfDay any :
             {TimeOfDay::Day, TimeOfDay::Night, TimeOfDay::Morning, TimeOfDay::Evening}) {
            EXPECT_EQ(DateTimeUtils::IsTimeOfDay(any), any == part) << hour << ":" << minute;
        }
    }
}

TEST_F(DateTimeUtilsTest, CountsBothEndsOfASpanOfDays) {
    using engine::Clock::Day;
    // The 3 is a length and not an end: the span goes from day 2 to day 2 + 3 = 5, and the second
    // after that is outside.
    for (auto [now, within] : {std::pair(Ides + 2 * Day - 1, false),
                               {Ides + 2 * Day, true},
                               {Ides + 5 * Day, true},
                               {Ides + 5 * Day + 1, false}}) {
        Clock::UseVirtual(now);
        EXPECT_EQ(DateTimeUtils::IsTimeBetweenDays(Ides, 2, 3), within) << now - Ides;
    }
}

TEST_F(DateTimeUtilsTest, TurnsSecondsIntoDatesAndBack) {
    Clock::UseVirtual(Ides + 0.25, 3 * 3600);
    EXPECT_EQ(DateTimeUtils::GetCurrentTimeInMs(), Ides * 1000 + 250);
    EXPECT_EQ(DateTimeUtils::GetLocalDateTime(),
              DateTimeUtils::ParseIntDate(20210315) + 3h + 250ms);
    // The zone stays in the result here, and the quarter of a second is dropped.
    EXPECT_EQ(DateTimeUtils::DateTimeToUnixTime(DateTimeUtils::GetLocalDateTime()),
              Ides + 3 * 3600);
    EXPECT_EQ(DateTimeUtils::UnixTimeToLocalTime(Ides), Ides - 3 * 3600);
    EXPECT_EQ(DateTimeUtils::UnixTimeToDateTime(Ides), DateTimeUtils::ParseIntDate(20210315));
    EXPECT_EQ(DateTimeUtils::ParseIntDate(0), DateTimeUtils::UnixStartDate);

    // More than a signed 32-bit number can hold, which ends at 2147483647.
    std::int64_t beyond2038 = 3'000'000'000;
    Clock::UseVirtual(beyond2038);
    EXPECT_EQ(DateTimeUtils::GetCurrentTime(), beyond2038);
}

TEST_F(DateTimeUtilsTest, ShowsMoreThan24Hours) {
    EXPECT_EQ(DateTimeUtils::GetFormattedString("{0:D2}:{1:D2}:{2:D2}", 3725), "01:02:05");
    // 90000 seconds are 25 hours, and the hours are not wrapped into days.
    EXPECT_EQ(DateTimeUtils::GetFormattedString("{0:D2}:{1:D2}:{2:D2}", 90000), "25:00:00");
}

}  // namespace core
