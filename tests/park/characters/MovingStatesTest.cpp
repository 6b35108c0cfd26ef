#include <gtest/gtest.h>

#include "engine/motion/Animator.h"
#include "tests/engine/canvas/Easel.h"

namespace park {

class MovingStatesTest : public testing::Test, protected engine::Easel {};

TEST_F(MovingStatesTest, WhoWalksFastMovesFastAndACurveFollowsTheClip) {
    engine::Files::Write(folder / "Moves.clips", "walk: loop\n  position: 0 at 0, 6 at 1 Linear\n");
    engine::Files::Write(folder / "Bear.asset",
                         "StateMachine\n"
                         "  states\n"
                         "    - name walk\n"
                         "      behaviours\n"
                         "        - SpeedUpBehaviour baseSpeed 3\n"
                         "        - MovingState _parameter lean\n"
                         "          _curve\n"
                         "            keys\n"
                         "              - 0 0 1 1\n"
                         "              - 1 1 1 1\n"
                         "    - name stand\n"
                         "  changes\n"
                         "    - from walk, to stand, when stop\n");
    auto& bear = *Make("bear:\n  + ClipPlayer Moves\n  + Animator Bear\n").Get<engine::Animator>();
    for (const auto& [forward, speed] : {std::pair(1.f, 1.f), {6.f, 2.f}, {3.f, 1.f}}) {
        bear.SetFloat("forward", forward);
        world.Step();
        world.Step();
        EXPECT_FLOAT_EQ(bear.speed, speed);
    }
    for (int step = 0; step < 90; ++step) {
        const float before = bear.GetFloat("lean");
        world.Step();
        const float lean = bear.GetFloat("lean");
        EXPECT_TRUE(lean > before || (before > 0.9f && lean < 0.1f)) << before << " " << lean;
    }
    bear.SetFloat("forward", 6);
    world.Step();
    bear.SetTrigger("stop");
    world.Step();
    world.Step();
    EXPECT_EQ(bear.StateName(), "stand");
    EXPECT_EQ(bear.speed, 1);
}

}  // namespace park
