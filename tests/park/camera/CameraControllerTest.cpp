#include "park/camera/CameraController.h"

#include <gmock/gmock.h>

#include "engine/draw/Display.h"
#include "engine/input/Input.h"
#include "engine/scene/Time.h"
#include "engine/scene/World.h"
#include "park/Ground.h"
#include "park/camera/KeyboardInputController.h"
#include "park/spare/PolygonCameraConstraints.h"

namespace park {

using engine::Display;
using engine::Input;
using engine::Vec2;
using engine::Vec3;

class CameraControllerTest : public testing::Test {
protected:
    CameraControllerTest() { world.Step(); }

    CameraController& Make() {
        engine::SceneObject& eye = world.Create("eye");
        eye.SetPosition({0, 206, 0});
        eye.Add<engine::Camera>();
        eye.Add<KeyboardInputController>();
        return eye.Add<CameraController>();
    }

    Vec2 GroundAt(Vec2 screen) const { return camera.MainCamera().ToWorld(screen).Flat(); }

    // All that is seen belongs to the park.
    void ExpectInside() const {
        Vec2 low = GroundAt({0, 0});
        Vec2 high = GroundAt(Display::Size());
        engine::Rect park = camera.cameraVisibleRect;
        EXPECT_GE(low.x, park.x - 0.01f);
        EXPECT_GE(low.y, park.y - 0.01f);
        EXPECT_LE(high.x, park.Max().x + 0.01f);
        EXPECT_LE(high.y, park.Max().y + 0.01f);
    }

    void MoveFinger(Vec2& place, Vec2 motion, int steps) {
        for (int i = 0; i < steps; ++i) {
            place += motion;
            Input::Move(place, 1);
            world.Step();
            ExpectInside();
        }
    }

    engine::World world;
    CameraController& camera = Make();
};

static void ExpectNear(Vec2 there, Vec2 wanted, float tolerance = 0.05f) {
    EXPECT_NEAR(there.x, wanted.x, tolerance);
    EXPECT_NEAR(there.y, wanted.y, tolerance);
}

TEST_F(CameraControllerTest, KeepsTheGroundUnderTheFingerAndGlidesOut) {
    Vec2 finger{900, 500};
    Vec2 touched = GroundAt(finger);
    Input::Press(finger, 1);
    world.Step();
    for (Vec2 motion : {Vec2{-7, 0}, Vec2{-20, 3}, Vec2{1, -9}, Vec2{-12, 0}}) {
        for (int i = 0; i < 6; ++i) {
            finger += motion;
            Input::Move(finger, 1);
            world.Step();
            ExpectNear(GroundAt(finger), touched);
        }
    }
    Input::Release(finger, 1);
    Vec2 before = camera.Place();
    world.Step();
    float speed = camera.Place().x - before.x;
    EXPECT_NEAR(speed, 12, 3) << "as fast as the finger was";
    world.Steps(60);
    EXPECT_GT(camera.Place().x, before.x + 150);
    before = camera.Place();
    world.Steps(30);
    ExpectNear(camera.Place(), before);
}

TEST_F(CameraControllerTest, IsntPushedAwayByATap) {
    Vec2 finger{900, 500};
    Input::Press(finger, 1);
    world.Step();
    Input::Move(finger + Vec2(6, 0), 1);
    world.Step();
    Input::Release(finger + Vec2(6, 0), 1);
    world.Steps(60);
    ExpectNear(camera.Place(), {-6, 206});
}

TEST_F(CameraControllerTest, NeverLooksBeyondThePark) {
    for (Vec2 screen : {Vec2{1440, 1080}, {1920, 1080}, {2520, 1080}, {5000, 500}}) {
        Display::Set(screen);
        for (Vec2 motion : {Vec2{60, 0}, {0, 60}, {-60, 0}, {0, -60}, {50, 50}}) {
            Vec2 finger = screen / 2;
            Input::Press(finger, 1);
            world.Step();
            MoveFinger(finger, motion, 80);
            Input::Release(finger, 1);
            for (int i = 0; i < 70; ++i) {
                world.Step();
                ExpectInside();
            }
        }
    }
}

TEST_F(CameraControllerTest, StandsOverTheMiddleOfWhatIsSmallerThanItsView) {
    camera.cameraVisibleRect = {100, -100, 400, 300};
    for (float x : {-500.f, 299.f, 301.f, 500.f}) {
        ExpectNear(RectCameraConstraints().ClampTargetPosition(camera, {x, 0}), {300, 50});
    }
}

TEST_F(CameraControllerTest, ZoomsAroundTheMiddleOfTwoFingers) {
    Vec2 middle{600, 700};
    Vec2 touched = GroundAt(middle);
    Input::Press(middle - Vec2(100, 0), 1);
    Input::Press(middle + Vec2(100, 0), 2);
    world.Step();
    for (float apart = 100; apart < 140; ++apart) {
        Input::Move(middle - Vec2(apart, 0), 1);
        Input::Move(middle + Vec2(apart, 0), 2);
        world.Step();
        ExpectNear(GroundAt(middle), touched);
    }
    EXPECT_LT(camera.MainCamera().halfHeight, 350);

    // One finger alone goes on without a leap.
    Vec2 other = middle - Vec2(139, 0);
    touched = GroundAt(other);
    Input::Release(middle + Vec2(139, 0), 2);
    for (int i = 0; i < 10; ++i) {
        world.Step();
        ExpectNear(GroundAt(other), touched);
    }
}

TEST_F(CameraControllerTest, HoldsTheGroundUntilAQuickPinchHasComeToItsEnd) {
    const Vec2 middle{1300, 400};
    Vec2 half{60, 0};
    Input::Press(middle - half, 1);
    Input::Press(middle + half, 2);
    world.Step();
    const Vec2 pinched = GroundAt(middle);
    for (int i = 0; i < 5; ++i) {
        half.x += 12;
        Input::Move(middle - half, 1);
        Input::Move(middle + half, 2);
        world.Step();
    }
    Input::Release(middle - half, 1);
    Input::Release(middle + half, 2);
    world.Steps(60);
    EXPECT_LT(camera.Scale(), 0.8f);
    ExpectNear(GroundAt(middle), pinched, 1);
}

TEST_F(CameraControllerTest, ZoomsByTheWheelWhereTheMouseIs) {
    Vec2 mouse{1500, 300};
    Input::Move(mouse);
    world.Step();
    Vec2 seen = GroundAt(mouse);
    Input::TurnWheel({0, 1});
    world.Steps(60);
    EXPECT_NEAR(camera.MainCamera().halfHeight, 470, 1);
    ExpectNear(GroundAt(mouse), seen, 0.5f);
    for (int i = 0; i < 20; ++i) {
        Input::TurnWheel({0, -1});
        world.Steps(5);
        ExpectInside();
    }
    world.Steps(60);
    EXPECT_NEAR(camera.MainCamera().halfHeight, camera.maxOrthographicSize, 1);
}

TEST_F(CameraControllerTest, MovesByItselfInAScene) {
    camera.IsFreezed = true;
    camera.MoveCameraByQuestTargetPosition(Ground::FromPoints({-500, -100}));
    Input::Press({900, 500}, 1);
    world.Step();
    Input::Move({300, 500}, 1);
    world.Steps(30);
    EXPECT_TRUE(camera.IsMovingToTarget());
    world.Steps(40);
    EXPECT_FALSE(camera.IsMovingToTarget());
    ExpectNear(camera.Place(), {-500, -200}, 1);
}

TEST_F(CameraControllerTest, DrawsBackOnALongWayAndArrivesWithBothDone) {
    camera.distanceMultiplier = 1;
    camera.QuestMoveWithZoom(Ground::FromPoints({900, 0}), 1.5f);
    float widest = 0;
    do {
        world.Step();
        widest = std::max(widest, camera.MainCamera().halfHeight);
    } while (camera.IsMovingToTarget() && engine::Time::Now() < 5);
    EXPECT_GT(widest, 600);
    ExpectNear(camera.Place(), {900, -100}, 1);
    EXPECT_NEAR(camera.MainCamera().halfHeight, 360, 1);
}

TEST_F(CameraControllerTest, ShowsMoreAboveWhereMuchIsToBeSeenAcross) {
    camera.QuestMoveWithZoom(Ground::FromPoints({0, 0}), 1.5f, 1600);
    world.Steps(120);
    EXPECT_NEAR(camera.MainCamera().halfHeight, 450, 1);
    ExpectNear(camera.Place(), {0, -10}, 1);  // 90 higher, and the lower edge where it was
}

TEST_F(CameraControllerTest, StaysWithSomebodyWhoWalks) {
    engine::SceneObject& nora = world.Create("Nora");
    camera.SetTargetTransform(nora, 4);
    for (int i = 0; i < 120; ++i) {
        nora.SetPosition({i * 2.5f, 0, 0});
        world.Step();
    }
    EXPECT_GT(camera.Place().x, 200);
    world.Steps(120);
    ExpectNear(camera.Place(), {297.5f, -100}, 1);
    camera.ResetTargetTransform();
    nora.SetPosition({0, 0, 0});
    world.Steps(60);
    ExpectNear(camera.Place(), {297.5f, -100}, 1);
}

// A sign in the interface that was there before the park.
class HangingSign : public engine::Component {
    REFLECTED(engine::Component)
    Vec2 place;
    void EachLateStep() override {
        if (const engine::Camera* camera = engine::Camera::Main()) {
            place = camera->ToScreen({0, 0, 0});
        }
    }
};
FIELDS(HangingSign)

TEST(CameraController, HasMovedBeforeAnybodyLooksWhereItStands) {
    engine::World world;
    HangingSign& sign = world.Create("sign").Add<HangingSign>();
    engine::SceneObject& eye = world.Create("eye");
    eye.Add<engine::Camera>();
    eye.Add<CameraController>().MoveCameraToPosition({300, 0}, 1000);
    world.Step();
    ExpectNear(sign.place, {660, 540});
}

TEST(PolygonCameraConstraints, KeepsToItsOutline) {
    engine::World world;
    engine::SceneObject& eye = world.Create("eye");
    eye.Add<engine::Camera>();
    CameraController& camera = eye.Add<CameraController>();
    PolygonCameraConstraints square;
    square.CurrentCameraVisiblePoly = {{0, 0}, {10, 0}, {10, 10}, {0, 10}};
    ExpectNear(square.Clamp(camera, {3, 4}, 0), {3, 4});
    ExpectNear(square.Clamp(camera, {13, 4}, 0), {10, 4});
    ExpectNear(square.Clamp(camera, {-3, -4}, 0), {0, 0});
    ExpectNear(square.Clamp(camera, {18, 4}, 2), {12, 4});
    ExpectNear(square.Clamp(camera, {11, 4}, 2), {11, 4});
}

}  // namespace park
