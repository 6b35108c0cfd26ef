#include "levelscreen/input/ControlAssistant.h"

#include <gtest/gtest.h>

#include "engine/input/Input.h"
#include "levelscreen/input/BoosterHandlerVisitor.h"
#include "levelscreen/input/LockInputHandlerVisitor.h"
#include "tests/MatchBoard.h"

namespace levelscreen {

using engine::Input;
using engine::Vec2;
using match3::BusyHold;
using match3::SessionAssistant;

// Writes down what reaches it.
struct TouchDiary : match3::IHandlerVisitor {
    void OnClick(engine::Component& item) override { Note("click", item); }
    void OnSwap(engine::Component& item, match3::Side side) override {
        Note(engine::Format("swap {0}", static_cast<int>(side)), item);
    }
    void Note(const std::string& what, engine::Component& item) {
        auto& chip = dynamic_cast<match3::Chip&>(item);
        text += engine::Format("{0} {1}x{2}. ", what, chip.X(), chip.Y());
    }
    std::string text;
};

class Touches : public testing::Test, protected MatchBoard {
protected:
    Touches() {
        Begin("colours o a b\nfield\n  o o b o a\n  a b a b o\n  b a b a b\n  a b a b a\n");
        camera.halfHeight = 5;
        ControlAssistant::Main().SwitchContext(diary);
        world.Step();
    }
    // By cells, so that what is left of a board unit is easy to see.
    Vec2 PlaceOn(int x, int y, Vec2 beside = {}) {
        return camera.ToScreen(SlotAt(x, y).Object().WorldPosition() + engine::Vec3(beside));
    }
    void DragBy(Vec2 way) {
        Input::Press(PlaceOn(1, 1));
        world.Step();
        Input::Move(PlaceOn(1, 1, way));
        Input::Release(PlaceOn(1, 1, way));
        world.Steps(2);
    }

    engine::Camera& camera = world.Create("camera").Add<engine::Camera>();
    TouchDiary diary;
};

TEST_F(Touches, AreClicksOrSwapsByHowFarTheyGo) {
    struct {
        Vec2 way;
        const char* said;
    } cases[]{
        {{0, 0}, "click 1x1. "},
        {{0.2f, 0.2f}, "click 1x1. "},
        {{0.45f, 0}, ""},
        {{0, 0.6f}, "swap 1 1x1. "},
        {{0, -0.6f}, "swap 2 1x1. "},
        {{0.6f, 0.5f}, "swap 3 1x1. "},
        {{-2, -1.9f}, "swap 4 1x1. "},
    };
    for (auto& [way, said] : cases) {
        diary.text.clear();
        DragBy(way);
        EXPECT_EQ(diary.text, said) << way.x << " " << way.y;
    }
}

TEST_F(Touches, SwapOnceHoweverLongTheyGoOn) {
    Input::Press(PlaceOn(1, 1));
    world.Step();
    for (int x : {2, 3, 0}) {
        Input::Move(PlaceOn(x, 1));
        world.Step();
    }
    Input::Release(PlaceOn(1, 1));
    world.Steps(2);
    EXPECT_EQ(diary.text, "swap 3 1x1. ");
}

TEST_F(Touches, DoNothingWhileThePlayerMustWait) {
    BusyHold first = SessionAssistant::inputLock.Take("test");
    BusyHold second = SessionAssistant::inputLock.Take("test");
    DragBy({0, 0});
    ControlAssistant::Main().SwitchContext(diary);  // as a booster does when it has done its work
    DragBy({0, 0});
    first.Release();
    world.Step();
    EXPECT_EQ(&ControlAssistant::Main().Visitor(),
              &ControlAssistant::Shared<LockInputHandlerVisitor>());
    second.Release();
    world.Step();
    EXPECT_NE(&ControlAssistant::Main().Visitor(),
              &ControlAssistant::Shared<LockInputHandlerVisitor>());
    EXPECT_EQ(diary.text, "");
}

TEST_F(Touches, BelongToTheChosenBoosterAgainWhenTheWaitIsOver) {
    match3::IHandlerVisitor& hammer = BoosterHandlerVisitor::For(core::BoosterType::Hammer);
    ControlAssistant::Main().SwitchContext(hammer);
    BusyHold belt = SessionAssistant::inputLock.Take("test");
    world.Step();
    EXPECT_NE(&ControlAssistant::Main().Visitor(), &hammer);
    belt.Release();
    world.Step();
    EXPECT_EQ(&ControlAssistant::Main().Visitor(), &hammer);
}

}  // namespace levelscreen
