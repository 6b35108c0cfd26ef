#include <gmock/gmock.h>

#include "engine/draw/Camera.h"
#include "engine/input/Input.h"
#include "engine/scene/Time.h"
#include "engine/scene/World.h"
#include "park/camera/CameraController.h"
#include "park/touch/CustomizeInteract.h"
#include "park/touch/TouchBox.h"

namespace park {

using engine::Input;
using engine::Vec2;

class TouchedHouse : public CustomizeInteract {
    REFLECTED(CustomizeInteract)
    int clicks = 0;
    int customizes = 0;

    void OnClick(const engine::Pointer&) override { ++clicks; }
    void StartCustomize() override { ++customizes; }
};
FIELDS(TouchedHouse)

class InteractTest : public testing::Test {
protected:
    InteractTest() {
        engine::SceneObject& eye = world.Create("eye");
        eye.Add<engine::Camera>();
        eye.Add<CameraController>();
        world.Step();
    }

    TouchedHouse& Build(float feet) {
        engine::SceneObject& object = world.Create("house");
        object.SetPosition({0, feet, feet});
        object.Add<TouchBox>().area = {-200, 0, 400, 300};
        TouchedHouse& house = object.Add<TouchedHouse>();
        house.handlePressEvent = true;
        return house;
    }

    void Touch(Vec2 place, double seconds, Vec2 motion = {}) {
        Input::Press(place, 1);
        world.Step();
        for (int i = 0; i < engine::Time::StepsFor(seconds); ++i) {
            place += motion;
            Input::Move(place, 1);
            world.Step();
        }
        Input::Release(place, 1);
        world.Steps(2);
    }

    engine::World world;
    TouchedHouse& house = Build(0);
    Vec2 door{960, 600};
};

TEST_F(InteractTest, TellsATapFromAPressAndADrag) {
    struct Case {
        const char* what;
        double seconds;
        Vec2 motion;
        int clicks;
        int customizes;
    };
    for (const Case& one : {Case{"a tap", 0.1, {}, 1, 0},
                            {"a tap by an unsteady finger", 0.1, {1, 1}, 1, 0},
                            {"a short press", 0.4, {}, 1, 0},
                            {"a longer one", 0.6, {}, 0, 0},
                            {"a long press", 1.3, {}, 0, 1},
                            {"one that never ends", 5, {}, 0, 1},
                            {"a quick drag, with the house under the finger", 0.2, {20, 0}, 0, 0},
                            {"a slow drag", 1.5, {1, 0}, 0, 0}}) {
        house.clicks = house.customizes = 0;
        Touch(door, one.seconds, one.motion);
        EXPECT_EQ(house.clicks, one.clicks) << one.what;
        EXPECT_EQ(house.customizes, one.customizes) << one.what;
        CameraController::Instance()->MoveCameraToPosition({0, 0}, 1000);
        world.Step();
    }
}

TEST_F(InteractTest, TakesNoPinchForATap) {
    Input::Press(door, 1);
    world.Steps(2);
    Input::Press(door + Vec2(50, 0), 2);
    world.Steps(4);
    Input::Release(door, 1);
    world.Steps(2);
    Input::Release(door + Vec2(50, 0), 2);
    world.Steps(2);
    EXPECT_EQ(house.clicks, 0);
}

TEST_F(InteractTest, TouchesWhatStandsInFront) {
    TouchedHouse& nearer = Build(-50);
    Touch(door, 0.1);
    EXPECT_EQ(nearer.clicks, 1);
    EXPECT_EQ(house.clicks, 0);
    nearer.DisableInteract();
    Touch(door, 0.1);
    EXPECT_EQ(house.clicks, 1);
}

TEST_F(InteractTest, MeansTheHouseByALongPressOnSomebodyInFrontOfIt) {
    engine::SceneObject& somebody = world.Create("somebody");
    somebody.SetPosition({0, -50, -50});
    somebody.Add<TouchBox>().area = {-200, 0, 400, 300};
    somebody.Add(*engine::Type::Find("CharacterInteract"));
    Touch(door, 0.1);
    EXPECT_EQ(house.clicks + house.customizes, 0);
    Touch(door, 1.3);
    EXPECT_EQ(house.customizes, 1);
}

}  // namespace park
