#include "engine/base/Clock.h"

#include <gtest/gtest.h>
#include <stdlib.h>
#include <time.h>

namespace engine {

TEST(Clock, AVirtualOneMovesWithTheStepsAlone) {
    Clock::UseVirtual(1'700'000'000, 3600);
    EXPECT_EQ(Clock::Now(), 1'700'000'000);
    for (int step = 0; step < 60 * 60 * 60; step++) {
        Clock::Advance(1.0 / 60);
    }
    EXPECT_EQ(Clock::Now(), 1'700'003'600);
    EXPECT_NEAR(Clock::SinceStart(), 3600, 1e-6);
    EXPECT_EQ(Clock::ZoneOffset(Clock::Now()), 3600);
    Clock::UseMachine();
    EXPECT_NEAR(Clock::ExactNow(), static_cast<double>(time(nullptr)), 2);
}

TEST(Clock, TheZoneIsThatOfTheMoment) {
    const char* before = getenv("TZ");
    std::string zone = before ? before : "";
    setenv("TZ", "CET-1CEST,M3.5.0,M10.5.0/3", 1);
    tzset();
    EXPECT_EQ(Clock::ZoneOffset(1'705'320'000), 3600);  // 15 January 2024
    EXPECT_EQ(Clock::ZoneOffset(1'721'044'800), 7200);  // 15 July 2024
    before ? setenv("TZ", zone.c_str(), 1) : unsetenv("TZ");
    tzset();
}

}  // namespace engine
