#include <gmock/gmock.h>

#include "tests/ui/windows/WindowWorld.h"
#include "ui/anim/FlyAnimationWithTextData.h"
#include "ui/windows/UISimpleWindow.h"

namespace ui {

using engine::SceneObject;
using engine::Vec3;

// A main screen with a gain that flies 100 units to its purse.
class FlightWithTextTest : public testing::Test, protected WindowWorld {
protected:
    FlightWithTextTest() {
        Make("Flight");
        flight.flyObjectPopup = "Flight";
        flight.startPoint = screen.Object().Child("start")->Rect();
        flight.endPoint = screen.Object().Child("purse")->Rect();
        flight.flyObject = gain.Get<FlyAnimationWithTextAndTweenerHelperObject>();
        screen.OpenWindow();
    }

    UISimpleWindow& MakeScreen() {
        Write("Flights.asset", "TweenHelper\n  sets\n    - id fly, pathType Linear\n");
        return Make<UISimpleWindow>("Screen",
                                    "  start: at 0 0, size 10\n"
                                    "  purse: at 100 0, size 10\n"
                                    "  gain: at 0 0, size 10, off\n"
                                    "    + FlyAnimationWithTextAndTweenerHelperObject fly, "
                                    "tweenHelper Flights, text label, "
                                    "speed 100\n"
                                    "    label: Label\n");
    }

    UISimpleWindow& screen = MakeScreen();
    SceneObject& gain = *screen.Object().Child("gain");
    FlyAnimationWithTextData flight;
};

TEST_F(FlightWithTextTest, WaitsUntilNoWindowLiesOverTheScreen) {
    UIBaseWindow& other = Make("Other");
    other.OpenWindow();
    int begun = 0;
    flight.Send("+50", [&] { ++begun; });
    world.Steps(60);
    EXPECT_FALSE(gain.IsOn());
    other.CloseWindow();
    world.Steps(40);
    EXPECT_TRUE(gain.IsOn());
    EXPECT_EQ(begun, 1);
    EXPECT_EQ(gain.Child("label")->Get<engine::Label>()->text, "+50");
    EXPECT_EQ(Manager().ActiveWindowsCount(), 1);
    world.Steps(60);
    EXPECT_FALSE(gain.IsOn());
    EXPECT_EQ(gain.WorldPosition(), flight.endPoint->Object().WorldPosition());
}

TEST_F(FlightWithTextTest, TheNextOneFliesToItsEnd) {
    flight.Send("+1", nullptr);
    world.Steps(40);
    flight.Send("", nullptr, [] { return "+2"; });
    EXPECT_EQ(gain.WorldPosition(), flight.startPoint->Object().WorldPosition());
    EXPECT_EQ(gain.Child("label")->Get<engine::Label>()->text, "+2");
    world.Steps(45);  // the first one would be over
    EXPECT_TRUE(gain.IsOn());
    world.Steps(20);
    EXPECT_FALSE(gain.IsOn());
}

TEST_F(FlightWithTextTest, OneWhoseSenderHasGoneBlocksNoWindow) {
    UIBaseWindow& other = Make("Other");
    other.OpenWindow();
    flight.Send("+50", nullptr);
    flight.OnDestroy();
    UIBaseWindow& next = Make("Next");
    next.OpenWindowInQueue();
    other.CloseWindow();
    world.Steps(90);
    EXPECT_FALSE(gain.IsOn());
    EXPECT_TRUE(next.IsWindowVisible());
}

}  // namespace ui
