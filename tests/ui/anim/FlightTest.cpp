#include <gmock/gmock.h>

#include "engine/base/Random.h"
#include "tests/engine/canvas/Easel.h"
#include "ui/anim/FlyAnimationWithTextObject.h"
#include "ui/anim/FlyToTargetCurveAnim.h"
#include "ui/spare/animFlyOblectsFromAtoB.h"

namespace ui {

using engine::Display;
using engine::SceneObject;
using engine::Vec3;

class FlightTest : public testing::Test, protected engine::Easel {
protected:
    static void ExpectNear(Vec3 a, Vec3 b) {
        EXPECT_LT(Distance(a, b), 0.01f) << a.x << " " << a.y;
    }
};

TEST_F(FlightTest, FollowsItsTargetOnEveryScreen) {
    for (engine::Vec2 screen : {engine::Vec2(1440, 1080), {1920, 1080}, {2520, 1080}}) {
        Display::Set(screen);
        SceneObject& canvas = Make(
            "canvas: Canvas\n"
            "  purse: at top-right -40 -40, size 80\n"
            "  coin: at bottom-left 100 100, size 50\n"
            "    + FlyToTargetCurveAnim purse, Offset 10 0, FlyingTime 0.5, Delay 0.1, "
            "ActivationCase OnCall, SelfDeactivate, UseShift\n");
        SceneObject& coin = *canvas.Child("coin");
        SceneObject& purse = *canvas.Child("purse");
        auto& flight = *coin.Get<FlyToTargetCurveAnim>();
        int arrived = 0;
        flight.OnComplete.Add(&flight, [&] { ++arrived; });
        Vec3 start = coin.WorldPosition();
        world.Step();
        flight.StartItemFly();
        world.Steps(15);
        flight.StartItemFly();  // again, from the beginning
        EXPECT_EQ(coin.WorldPosition(), start);
        world.Steps(14);
        Vec3 straight = purse.WorldPosition() - start;
        Vec3 way = coin.WorldPosition() - start;
        EXPECT_GT(straight.x * way.y - straight.y * way.x, 0);  // swings to the left
        purse.SetPosition(purse.Position() + Vec3(0, -200));
        world.Steps(23);
        ExpectNear(coin.WorldPosition(), purse.WorldPosition() + Vec3(10, 0) * canvas.Scale().x);
        EXPECT_EQ(arrived, 1);
        EXPECT_FALSE(coin.IsOn());
        canvas.Destroy();
        world.Step();
    }
}

TEST_F(FlightTest, ArrivesAtOnceWithoutATimeOrATarget) {
    SceneObject& scene = Make(
        "scene:\n"
        "  goal: at 5 5\n"
        "  one: \n"
        "    + FlyToTargetCurveAnim goal, FlyingTime 0, UseShift\n"
        "  two: at 5 5\n"
        "    + FlyToTargetCurveAnim goal, UseShift\n");
    int arrived = 0;
    for (const char* name : {"one", "two"}) {
        auto& flight = *scene.Child(name)->Get<FlyToTargetCurveAnim>();
        flight.OnComplete.Add(&flight, [&] { ++arrived; });
    }
    world.Steps(2);
    EXPECT_EQ(scene.Child("one")->Position(), Vec3(5, 5));
    EXPECT_EQ(scene.Child("two")->Position(), Vec3(5, 5));
    EXPECT_EQ(arrived, 1);
    scene.Child("goal")->Destroy();
    world.Steps(2);
    EXPECT_EQ(arrived, 2);
}

TEST_F(FlightTest, TakesAsLongOnALargeScreenAsOnASmallOne) {
    engine::Files::Write(folder / "Flights.asset",
                         "TweenHelper\n  sets\n    - id fly, pathType Linear\n");
    for (float size : {0.5f, 1.f, 2.f}) {
        Display::Set(Display::ReferenceSize * size);
        SceneObject& canvas = Make(
            "canvas: Canvas\n"
            "  gain: at -500 0, size 50\n"
            "    + FlyAnimationWithTextAndTweenerHelperObject fly, tweenHelper Flights, speed "
            "500\n");
        auto& flying = *canvas.Child("gain")->Get<FlyAnimation>();
        Vec3 goal = flying.Object().WorldPosition() + Vec3(1000 * size, 0);
        float seconds = flying.FlyTo(goal, {1, 1, 1}, 1);
        EXPECT_GE(seconds, 1.6f);
        EXPECT_LE(seconds, 2);
        world.Steps(121);
        ExpectNear(flying.Object().WorldPosition(), goal);
        canvas.Destroy();
        world.Step();
    }
}

TEST_F(FlightTest, ABurstPlaysAgainEachTimeItIsSwitchedOn) {
    SceneObject& burst = Make(
        "burst:\n"
        "  + animFlyOblectsFromAtoB flyingObjects one two, positionAandB purse chest\n"
        "  purse: at 100 0\n"
        "  chest: at 0 100\n"
        "  one: off\n"
        "  two: off\n");
    SceneObject& one = *burst.Child("one");
    auto highest = [&](int steps) {
        float most = 0;
        for (int i = 0; i < steps; ++i) {
            world.Step();
            most = std::max(most, one.IsOn() ? one.Position().y : 0);
        }
        return most;
    };
    engine::Random::Seed(1);
    EXPECT_FLOAT_EQ(highest(179), 100);  // it reached the chest
    EXPECT_TRUE(burst.IsOn());
    world.Steps(2);
    EXPECT_FALSE(burst.IsOn());
    EXPECT_FALSE(one.IsOn());

    burst.SetActive(true);
    world.Steps(60);
    burst.SetActive(false);  // by somebody else, in the middle
    EXPECT_FALSE(one.IsOn());
    burst.SetActive(true);
    EXPECT_FLOAT_EQ(highest(179), 100);
}

}  // namespace ui
