/*
 * Checks that scrolling comes to rest on whole items, for a row of six items and for an endless
 * scroll that has no content of its own. The row is moved by calls and by a dragging pointer. The
 * endless scroll is either given a place and a speed directly or dragged, and a listener collects
 * the places it reports. Both need enough world steps after a movement to reach their rest.
 */
#include <gmock/gmock.h>

#include "tests/engine/input/Hand.h"
#include "ui/spare/HorizontalScrollSnap.h"
#include "ui/toolkit/InfinityScrollSnap.h"
#include "ui/toolkit/UIHorizontalGridLayout.h"

namespace ui {

using engine::Vec2;
using testing::ElementsAre;

class ScrollSnapTest : public testing::Test, protected engine::Hand {};

TEST_F(ScrollSnapTest, ARowRestsWhereAnItemBegins) {
    engine::SceneObject& object = Area("view", {0, 0, 400, 200});
    engine::SceneObject& row = Area("row", {0, 0, 1335, 200}, &object);
    for (int i = 0; i < 6; ++i) {
        Area("item", {0, 0, 10, 10}, &row);
    }
    auto& layout = row.Add<UIHorizontalGridLayout>();
    layout.cellSize = {200, 100};
    layout.spacing = {20, 0};
    layout.padding = {10, 0, 15, 0};
    auto& view = object.Add<engine::ScrollView>();
    view.axes = engine::ScrollAxes::Horizontal;
    view.content = row.Rect();
    auto& snap = object.Add<HorizontalScrollSnap>();
    snap.content = &row;
    int changes = 0;
    snap.OnValueChanged.Add(&snap, [&changes] { ++changes; });
    snap.Init(0);
    world.Step();
    EXPECT_EQ(snap.GetNearTarget(-100), 0);
    // Items begin 222 apart in this row, more than the 200 + 20 of cell and spacing, so -111 is
    // exactly between the first two.
    EXPECT_EQ(snap.GetNearTarget(-111), 1) << "half-way, the later one";
    // Places beyond the end give the last index.
    EXPECT_EQ(snap.GetNearTarget(-9999), 5);

    snap.NextItem();
    // The second call counts from where the row is now, which is still nearest to item 0, so both
    // calls aim at item 1.
    snap.NextItem();
    world.Steps(120);
    EXPECT_EQ(snap.CurrentItem(), 1) << "it had not arrived at the first yet";
    EXPECT_NEAR(row.Position().x, -222, 0.01f);

    // Without inertia the drag alone decides: -222 - 200 = -422, and the nearest beginning is
    // -444, that of item 2.
    view.inertia = false;
    Drag({350, 100}, {150, 100}, 40);
    world.Steps(120);
    EXPECT_EQ(snap.CurrentItem(), 2);
    EXPECT_NEAR(row.Position().x, -444, 0.01f);
    EXPECT_EQ(changes, 2);
}

// Opens the place and speed of the scroll to the tests, so that a release can have exact numbers.
class FreeScroll : public InfinityScrollSnap {
    REFLECTED(InfinityScrollSnap)
    void Let(float place, float speed) {
        m_position.y = place;
        m_Velocity.y = speed;
    }
};
FIELDS(FreeScroll)

class InfinityScrollTest : public ScrollSnapTest {
protected:
    InfinityScrollTest() {
        scroll.m_OnValueChanged.Add(&scroll, [this](Vec2 place) { told.push_back(place); });
    }

    // Lets go of it there, at that speed.
    float RestAfter(float place, float speed) {
        scroll.WhenDragPossible({});
        // Comes after WhenDragPossible, so that these values stand when the steps begin.
        scroll.Let(place, speed);
        world.Steps(120);
        return told.back().y;
    }

    // Declared after nothing it needs but before the list its listener fills; the listener is
    // added in the constructor body, when both exist.
    FreeScroll& scroll = Area("scroll", {0, 0, 400, 400}).Add<FreeScroll>();
    std::vector<Vec2> told;
};

TEST_F(InfinityScrollTest, SnapsToTheItemThatItsSpeedAsksFor) {
    scroll.vertical = true;
    scroll.size = {0, 120};
    struct Case {
        float place, speed, rest;
    };
    // At 120 an item, 250 is 2.08 items. A speed of 3 is too slow to matter and gives 2 * 120 =
    // 240, 8 goes up to 360 and -8 down to 240. Ties go to the even item: 300 is 2.5 and gives 2,
    // 420 is 3.5 and gives 4.
    for (const Case& one : {Case{250, 3, 240}, Case{250, 8, 360}, Case{250, -8, 240},
                            Case{300, 0, 240}, Case{420, 0, 480}, Case{-50, 0, 0}}) {
        EXPECT_EQ(RestAfter(one.place, one.speed), one.rest) << one.place << " at " << one.speed;
    }
    // The last case rested at 0. A positive count of items moves the place down, by 2 * 120.
    scroll.MovePositions(2);
    world.Steps(120);
    EXPECT_EQ(told.back(), Vec2(0, -240));
}

TEST_F(InfinityScrollTest, TellsOnlyItsOwnDirection) {
    scroll.horizontal = true;
    scroll.size = {100, 0};
    scroll.SetPosition(3);
    EXPECT_THAT(told, ElementsAre(Vec2(-300, 0)));
    Press({300, 300});
    // The drag begins here, not at the press: from 270 to 170 makes 100, and -300 - 100 = -400.
    // The 30 before it and the vertical way do not count.
    Move({270, 300});
    Move({170, 200});
    EXPECT_EQ(told.back(), Vec2(-400, 0)) << "from where the drag began";
    Release({170, 200});
    world.Steps(400);
    EXPECT_EQ(std::fmod(told.back().x, 100), 0);
    EXPECT_LT(told.back().x, -400) << "it has rolled on";
    std::size_t count = told.size();
    // Once at rest it reports nothing more.
    world.Steps(10);
    EXPECT_EQ(told.size(), count);
}

}  // namespace ui
