/*
 * Drags, rolls and turns scroll views and checks where their content stops and which positions
 * they tell. AddView builds a view with its content, and ContentPlace reads where the content is.
 * In the fixture's view the content is 600 higher than the view, so its place runs from -600 at
 * the top, position 1, to 0 at the bottom, position 0.
 */
#include "engine/canvas/ScrollView.h"

#include <gmock/gmock.h>

#include "tests/engine/input/Hand.h"

namespace engine {

// A view of 400 x 400 at 100, 100 on a content of 400 x 1000, which shows its top.
class ScrollViewTest : public testing::Test, protected Hand {
protected:
    ScrollViewTest() { world.Step(); }

    ScrollView& AddView(Rect place, Vec2 content, ScrollAxes axes = ScrollAxes::Vertical,
                        SceneObject* parent = nullptr) {
        SceneObject& object = Area("view", place, parent);
        // A content higher than its view starts below it: 400 - 1000 = -600 brings the two upper
        // edges together.
        SceneObject& inside =
            Area("content", {0, place.height - content.y, content.x, content.y}, &object);
        auto& made = object.Add<ScrollView>();
        made.axes = axes;
        made.content = inside.Rect();
        return made;
    }
    float ContentPlace() { return view.content->AnchoredPosition().y; }

    ScrollView& view = AddView({100, 100, 400, 400}, {400, 1000});
};

TEST_F(ScrollViewTest, FollowsTheFingerAndRollsOut) {
    EXPECT_EQ(view.Position().y, 1);
    Press({300, 200});
    Move({300, 220});  // here the drag begins
    for (int i = 1; i <= 6; ++i) {
        // The 20 that started the drag aren't made up for: the finger at 228 has moved the content
        // by 8.
        Move({300, 220 + i * 8.f});
        EXPECT_FLOAT_EQ(ContentPlace(), -600 + i * 8.f);
    }
    Release({300, 268});
    EXPECT_GT(view.Velocity().y, 400);
    world.Steps(600);
    EXPECT_EQ(view.Velocity().y, 0);
    EXPECT_GT(ContentPlace(), -400);
    EXPECT_LT(ContentPlace(), -300);

    view.SetVelocity({0, 500});
    Press({300, 200});
    EXPECT_EQ(view.Velocity().y, 0) << "a touch stops it";
}

TEST_F(ScrollViewTest, BehavesAtItsEndsAsTold) {
    struct Case {
        ScrollEnds ends;
        float pulled, atLast;
    };
    for (const Case& one :
         {Case{ScrollEnds::Unrestricted, -800, -800}, Case{ScrollEnds::Elastic, -686.27f, -600},
          Case{ScrollEnds::Clamped, -600, -600}}) {
        view.ends = one.ends;
        // Without rolling, what happens after the release comes from the end alone.
        view.inertia = false;
        view.SetPosition({0, 1});
        Press({300, 400});
        Move({300, 380});
        // The finger goes 200 on against an end already reached, and the elastic one yields just
        // 86.27 of them.
        Move({300, 180});
        EXPECT_NEAR(ContentPlace(), one.pulled, 0.1f) << int(one.ends);
        Release({300, 180});
        world.Steps(120);
        EXPECT_EQ(ContentPlace(), one.atLast) << int(one.ends);
    }
}

TEST_F(ScrollViewTest, TellsItsPositionWhoeverMovesIt) {
    std::vector<float> told;
    view.changed.Add(&view, [&](Vec2 position) { told.push_back(position.y); });
    view.SetPosition({0, 0});
    world.Step();
    view.ScrollTo({0, 0.5f}, 0.05f).SetEase(Ease::Linear);
    world.Steps(5);
    Input::TurnWheel({0, -1});  // the mouse isn't over it
    world.Step();
    Move({300, 300});
    Input::TurnWheel({0, -1});
    world.Step();
    view.content->SetSizeDelta({400, 400});  // all of it fits in now
    world.Steps(60);
    // The jump to 0 comes first, then the linear scroll to 0.5, whose 0.05 s are three steps of
    // 1/60 s. The wheel turn beside the view tells nothing; the one over it moves 0.15 of 600, or
    // 90 units.
    std::vector<float> first(told.begin(), told.begin() + 5);
    EXPECT_THAT(first, testing::Pointwise(testing::FloatNear(1e-4f),
                                          std::vector{0.f, 1 / 6.f, 1 / 3.f, 0.5f, 0.35f}));
    EXPECT_EQ(view.Position().y, 0);
}

TEST_F(ScrollViewTest, LeavesADragAcrossItToTheViewAround) {
    ScrollView& pages = AddView({600, 0, 500, 500}, {1500, 500}, ScrollAxes::Horizontal);
    ScrollView& list =
        AddView({0, 0, 500, 500}, {500, 900}, ScrollAxes::Vertical, &pages.content->Object());
    // Rolling on after one drag would spoil the exact comparison around the next.
    pages.inertia = list.inertia = false;
    Drag({900, 300}, {800, 320});
    EXPECT_LT(pages.content->AnchoredPosition().x, -50);
    EXPECT_EQ(list.Position().y, 1);
    float page = pages.content->AnchoredPosition().x;
    Drag({800, 200}, {820, 300});
    EXPECT_EQ(pages.content->AnchoredPosition().x, page);
    EXPECT_LT(list.Position().y, 0.9f);
}

TEST_F(ScrollViewTest, KeepsItsPlaceInAWindowThatOpensFromNothing) {
    view.SetPosition({0, 0.5f});
    // At a scale of 0 all places in the world fall together, so the view can't learn its position
    // from them.
    canvas.SetScale({0, 0, 1});
    world.Step();
    EXPECT_FLOAT_EQ(view.Position().y, 0.5f);
    EXPECT_FLOAT_EQ(ContentPlace(), -300);
}

}  // namespace engine
