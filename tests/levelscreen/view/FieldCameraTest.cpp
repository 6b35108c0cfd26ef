/*
 * Lays out square boards, points a camera at them and checks how much it shows and how the board
 * slides in and out. The fixture makes the camera with the field as its target. Display size and
 * time scale are static, so whatever changes them here also puts them back.
 */
#include "levelscreen/view/FieldCamera.h"

#include <gtest/gtest.h>

#include "engine/draw/Display.h"
#include "tests/MatchBoard.h"

namespace levelscreen {

using match3::SessionAssistant;

class CameraOfTheBoard : public testing::Test, protected MatchBoard {
protected:
    CameraOfTheBoard() {
        engine::SceneObject& object = world.Create("camera");
        object.Add<engine::Camera>();
        camera = &object.Add<FieldCamera>();
        camera->target = &field.Object();
    }
    ~CameraOfTheBoard() override { engine::Display::Set(engine::Display::ReferenceSize); }

    // Writes a level outline with as many rows as columns, each cell a "?". Square(2) would give
    // two lines of " ? ?" under the field heading.
    std::string Square(int cells) {
        std::string level = "colours o a b l g\nfield\n";
        for (int row = 0; row < cells; ++row) {
            level += " ";
            for (int i = 0; i < cells; ++i) {
                level += " ?";
            }
            level += "\n";
        }
        return level;
    }

    FieldCamera* camera;
};

TEST_F(CameraOfTheBoard, SeesAllOfItOnEveryScreen) {
    // On the wide screen the half height is 0.47 for each row of cells: 5 give 2.35 and 9 give
    // 4.23. The upright screen needs 5 for the same 9 cells.
    struct {
        int cells;
        engine::Vec2 screen;
        float halfHeight;
    } cases[]{{5, {1920, 1080}, 2.35f}, {9, {1920, 1080}, 4.23f}, {9, {1080, 1920}, 5}};
    for (auto& [cells, screen, halfHeight] : cases) {
        engine::Display::Set(screen);
        Begin(Square(cells));
        EXPECT_FLOAT_EQ(camera->Camera().halfHeight, halfHeight);
    }
}

TEST_F(CameraOfTheBoard, SlidesItInAndAwayAlsoWhileTheGameStandsStill) {
    Begin(Square(5));
    EXPECT_FALSE(SessionAssistant::IsFieldShown());
    camera->ShowField();
    world.Steps(48);
    EXPECT_TRUE(SessionAssistant::IsFieldShown());
    EXPECT_EQ(field.Object().Position(), engine::Vec3());
    // With the scale at 0 a slide driven by scaled time would not move at all. The field counts as
    // hidden from the call on, well before it arrives near -10.
    engine::Time::SetScale(0);
    camera->HideField();
    EXPECT_FALSE(SessionAssistant::IsFieldShown());
    world.Steps(100);
    EXPECT_NEAR(field.Object().Position().y, -10, 0.1f);
    engine::Time::SetScale(1);
}

}  // namespace levelscreen
