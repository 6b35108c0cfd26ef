#include "events/Days.h"

#include <gtest/gtest.h>

#include "engine/base/Clock.h"

namespace events {

// 2027-01-15 08:00 in UTC.
constexpr std::int64_t Start = 1'800'000'000;

struct DaysTest : testing::Test {
    ~DaysTest() override { engine::Clock::UseMachine(); }
};

TEST_F(DaysTest, BeginWhenEachEventSaysSo) {
    struct Case {
        double hoursLater;
        int month, ofReturn, window, party;
    };
    for (const Case& test : std::vector<Case>{{0, 0, 0, 0, 1},
                                              {15.99, 0, 0, 0, 1},
                                              {16, 1, 0, 0, 1},
                                              {16.001, 1, 0, 1, 1},
                                              {23.99, 1, 0, 1, 1},
                                              {24, 1, 1, 1, 2},
                                              {48, 2, 2, 2, 3},
                                              {-9, -1, -1, -1, 0}}) {
        engine::Clock::UseVirtual(Start + test.hoursLater * 3600);
        EXPECT_EQ(Days::OfMonth(Start), test.month) << test.hoursLater;
        EXPECT_EQ(Days::OfReturn(Start), test.ofReturn) << test.hoursLater;
        EXPECT_EQ(Days::OfReturnWindow(Start), test.window) << test.hoursLater;
        EXPECT_EQ(Days::OfParty(Start), test.party) << test.hoursLater;
    }
}

}  // namespace events
