/*
 * Sets the device clock by hand and checks the server time reckoned from it after one
 * synchronization.
 */
#include "net/gameserver/GameServerTimer.h"

#include <gtest/gtest.h>

#include "engine/base/Clock.h"

namespace net {

TEST(GameServerTimer, TrustsTheDeviceNoFurtherThanTheSpan) {
    constexpr int Start = 1000000, Span = 1800;
    struct Case {
        int serverAhead, later;
        GameServerTimerStatus status;
        int value;
    };
    using enum GameServerTimerStatus;
    // Within the span the time passed is added: 100 + 60 = 160. Beyond it, it is capped at 1800
    // either way: 100 + 1800 = 1900 and 100 - 1800 = -1700. An offset of 2400 is itself over the
    // span, so it is kept but not reliable.
    for (Case one :
         {Case{100, 60, Reliable, Start + 160}, Case{100, 7200, NotReliable, Start + 1900},
          Case{100, -7200, NotReliable, Start - 1700}, Case{2400, 0, NotReliable, Start + 2400}}) {
        GameServerTimer timer;
        engine::Clock::UseVirtual(Start);
        EXPECT_EQ(timer.GetCurrentServerTS(Span).status, NotConnected);
        timer.Synchronize((Start + one.serverAhead) * 1000LL);
        engine::Clock::UseVirtual(Start + one.later);
        GameServerTimerResult now = timer.GetCurrentServerTS(Span);
        EXPECT_EQ(now.status, one.status) << one.later;
        EXPECT_EQ(now.value, one.value) << one.later;
    }
}

}  // namespace net
