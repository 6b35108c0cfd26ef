#include "sdk/core/BanTimer.h"

#include <gtest/gtest.h>

#include "engine/base/Clock.h"

namespace sdk {

TEST(BanTimer, LastsNoLongerWhenTheClockIsPutBack) {
    engine::Clock::UseVirtual(1'000'000);
    BanTimer timer(10, 300);
    timer.Increase();
    engine::Clock::UseVirtual(1000);
    EXPECT_FALSE(timer.IsFinished());
    engine::Clock::Advance(11);
    EXPECT_TRUE(timer.IsFinished());
}

}  // namespace sdk
