#include <gtest/gtest.h>

#include "engine/canvas/Image.h"
#include "tests/engine/canvas/Easel.h"

namespace flow {

class SplashTest : public testing::Test, protected engine::Easel {};

TEST_F(SplashTest, TakesTheLastTimeThatThisMachineIsTold) {
    engine::SceneObject& logo = Make(
        "logo: Image white, size 10, colour #ffffff00\n"
        "  + UISplashScreen\n"
        "    splashes\n"
        "      - image logo, fadeInDuration 5\n"
        "        ovverideTimes\n"
        "          - platform Linux, fadeInDuration 7\n"
        "          - platform Linux, fadeInDuration 0.5\n"
        "          - platform Android, fadeInDuration 9\n");
    world.Steps(20);
    EXPECT_LT(logo.Get<engine::Image>()->colour.a, 1);
    world.Steps(15);
    EXPECT_EQ(logo.Get<engine::Image>()->colour.a, 1);
}

}  // namespace flow
