#include "park/camera/KeyboardInputController.h"

#include <gmock/gmock.h>

#include "engine/input/Input.h"
#include "engine/scene/World.h"

namespace park {

using engine::Input;

TEST(KeyboardInputController, FollowsTheArrowsAndTheWheel) {
    engine::World world;
    KeyboardInputController& control = world.Create("camera").Add<KeyboardInputController>();
    Input::PressKey("Left");
    Input::TurnWheel({0, 1});
    world.Step();
    EXPECT_TRUE(control.MovingLeft);
    EXPECT_FALSE(control.MovingRight);
    EXPECT_TRUE(control.ZoomIn);
    EXPECT_FALSE(control.ZoomOut);
    Input::ReleaseKey("Left");
    Input::TurnWheel({0, -2});
    world.Step();
    EXPECT_FALSE(control.MovingLeft);
    EXPECT_TRUE(control.ZoomOut);
    world.Step();
    EXPECT_FALSE(control.ZoomOut);
}

}  // namespace park
