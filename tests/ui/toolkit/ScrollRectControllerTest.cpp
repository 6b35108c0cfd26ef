/*
 * Builds a view on ten rows and checks where ScrollRectController brings the content, how far a
 * movement has got and when its callbacks run. The tests make a request, advance the world by
 * steps and then read the place of the content. That place runs from -600, where the first rows
 * show, to 0, where the last ones do. Requests also meet one another, a wait for the layout and
 * content that is too small to scroll.
 */
#include "ui/toolkit/ScrollRectController.h"

#include <gmock/gmock.h>

#include "tests/engine/input/Hand.h"

namespace ui {

using engine::Vec2;

// A view of 400 x 400 on ten rows of 100, which shows the first four.
class ScrollRectControllerTest : public testing::Test, protected engine::Hand {
protected:
    ScrollRectControllerTest() {
        engine::SceneObject& object = Area("view", {0, 0, 400, 400});
        engine::SceneObject& content = Area("content", {0, -600, 400, 1000}, &object);
        for (int i = 0; i < 10; ++i) {
            // Heights count upwards, so row 0 lies at 900 and row 9 at 0, the bottom of the
            // content.
            Area("row", {0, 900.f - 100 * i, 400, 100}, &content);
        }
        view = &object.Add<engine::ScrollView>();
        controller = &object.Add<ScrollRectController>();
        controller->OnScrollComplete.Add(controller, [this] { ++completed; });
    }
    float Place() const { return view->content->AnchoredPosition().y; }

    engine::Ref<engine::ScrollView> view;
    engine::Ref<ScrollRectController> controller;
    int completed = 0;
};

TEST_F(ScrollRectControllerTest, BringsARowToTheMiddleAtItsSpeed) {
    int told = 0;
    // Row 4 spans 500 to 600 of the content. Its middle at 550 meets the view's middle at 200 when
    // the content lies at 200 - 550 = -350.
    controller->Scroll(4, [&] { ++told; });  // 250 units of the 600 that are hidden
    EXPECT_TRUE(controller->IsScrolling());
    world.Step();
    EXPECT_EQ(Place(), -600) << "the rows may not lie where they belong yet";
    world.Step();
    float seconds = controller->TotalScrollAxisDistance().Length() / 300;
    // The hidden part counts as 1000 whatever its real length: 250 / 600 * 1000 = 416.7, which
    // takes about 1.39 seconds at a speed of 300.
    EXPECT_NEAR(seconds, 250 / 600.f * 1000 / 300, 1e-4f);
    world.Steps(static_cast<int>(seconds * 60 / 4));
    EXPECT_NEAR(controller->ScrollProgress(), 0.25f, 0.02f);
    // Easing squares the progress: a quarter of the time gives 0.25 * 0.25 = 0.0625 of the way.
    EXPECT_NEAR(controller->EasedScrollProgress(), 0.0625f, 0.02f);
    world.Steps(100);
    EXPECT_NEAR(Place(), -350, 0.01f);
    EXPECT_FALSE(controller->IsScrolling());
    EXPECT_EQ(told, 1);

    controller->Scroll(4, [&] { ++told; });
    EXPECT_EQ(told, 2) << "it is there already";
    canvas.SetScale({0, 0, 1});  // its window opens from nothing
    controller->InstantScroll(5);
    EXPECT_NEAR(Place(), -250, 0.01f);
    // Centring row 9 would take 200 - 50 = 150, so the place is held at 0.
    controller->InstantScroll(9);
    EXPECT_EQ(Place(), 0) << "not beyond the end";
    // The request for a row that was already in place counts as well.
    EXPECT_EQ(completed, 4);
}

TEST_F(ScrollRectControllerTest, ANewRequestCompletesTheOldOne) {
    world.Steps(2);
    std::string told;
    controller->Scroll(9, [&] { told += "a"; });
    world.Steps(30);
    float place = Place();
    // The first callback runs inside this call, while the content stays where the interrupted
    // movement had brought it.
    controller->Scroll(0, [&] { told += "b"; });
    EXPECT_EQ(told, "a");
    EXPECT_EQ(Place(), place);
    world.Steps(200);
    EXPECT_EQ(told, "ab");
    EXPECT_EQ(Place(), -600);

    // One that is begun by the end of another can be stopped too.
    controller->InstantScroll(9, [&] { controller->Scroll(0, [&] { told += "c"; }); });
    world.Steps(10);
    // Stopping also runs the callback of the movement, yet leaves the content where it is, short
    // of row 0.
    controller->ForceStop();
    EXPECT_EQ(told, "abc");
    place = Place();
    world.Steps(10);
    EXPECT_EQ(Place(), place);
}

TEST_F(ScrollRectControllerTest, WaitsForContentThatChanges) {
    world.Steps(2);
    bool changing = true;
    controller->WaitForLayoutUpdate([&] { return changing; }, nullptr);
    controller->Scroll(9);
    world.Steps(5);
    EXPECT_EQ(Place(), -600);
    // The predicate still returns true here. Switching the object off is what ends the wait, so
    // the next request gets through.
    view->Object().SetActive(false);  // whoever waited is gone
    view->Object().SetActive(true);
    controller->InstantScroll(9);
    world.Steps(2);
    EXPECT_EQ(Place(), 0);
}

TEST_F(ScrollRectControllerTest, LeavesContentAloneThatHasRoom) {
    world.Steps(2);
    // Content of 300 in a view of 400 has nothing hidden; the steps after it let the view settle
    // before its place is noted.
    view->content->SetSizeDelta({400, 300});
    world.Steps(30);
    float place = Place();
    controller->Scroll(5);
    controller->CenterOnItem(nullptr);
    world.Steps(5);
    EXPECT_EQ(Place(), place);
    EXPECT_FALSE(controller->IsScrolling());
    EXPECT_THROW(controller->Scroll({.SnapTo = SnapType::Top}), std::out_of_range);
}

}  // namespace ui
