/*
 * Checks small layout and canvas components, each in a scene built from a few lines of text. In
 * most tests a step of the world or a call on the component does the work, and the resulting
 * positions, scales or hits are compared with numbers worked out by hand. Places reads one
 * coordinate of each child in the order of the children, not in the order in which they lie.
 */
#include <gmock/gmock.h>

#include "engine/input/HitTest.h"
#include "tests/engine/canvas/Easel.h"
#include "ui/spare/UIAdvancedLayoutGroup.h"
#include "ui/toolkit/CutOutImage.h"
#include "ui/toolkit/UILineRendererLayout.h"

namespace ui {

using engine::Display;
using engine::SceneObject;
using engine::Vec2;
using testing::ElementsAre;
using testing::FloatNear;
using testing::Pointwise;

// Small components, as scene files use them.
class LayoutPartsTest : public testing::Test, protected engine::Easel {
protected:
    static std::vector<float> Places(const SceneObject& object, engine::Axis axis) {
        std::vector<float> places;
        for (auto& child : object.Children()) {
            places.push_back(Along(axis, child->Position().Flat()));
        }
        return places;
    }
};

TEST_F(LayoutPartsTest, ARowOfCells) {
    struct Case {
        const char* fields;
        int cells;
        std::vector<float> x;  // of their middles, from the row's left end
    };
    for (const Case& one : {
             // With a spacing of 10 the cells are 110 apart and the first middle is at half a
             // cell, 50. Starting from the right gives the same places in reverse.
             Case{"spacing 10 0", 3, {50, 160, 270}},
             Case{"spacing 10 0, startCorner UpperRight", 3, {270, 160, 50}},
             Case{"groupsSpace 20", 7, {50, 150, 250, 370, 470, 570, 690}},
             Case{"spacing 10 0, align Right, padding 5", 2, {735, 845}},
         }) {
        std::string text = "row: UIHorizontalGridLayout, cellSize 100 60, size 900 60, pivot left";
        // The case's own fields come last, so that an align given there replaces the one set here.
        // The pivot on the left makes the positions count from that end: aligned right with a
        // padding of 5, the last middle is at 900 - 5 - 50 = 845.
        text += std::string(", align Left, ") + one.fields + "\n";
        for (int i = 0; i < one.cells; ++i) {
            text += "  cell: size 10\n";
        }
        SceneObject& row = Make(text);
        world.Step();
        EXPECT_EQ(Places(row, engine::Axis::Horizontal), one.x) << one.fields;
        row.Destroy();
    }
}

TEST_F(LayoutPartsTest, ARowCanBeAnArc) {
    SceneObject& row = Make(
        "row: UIHorizontalGridLayout, cellSize 100 100, spacing 200 0, curveScale 500, size 900 "
        "100\n"
        "  left: size 10\n"
        "  middle: size 10\n"
        "  right: size 10\n");
    world.Step();
    EXPECT_THAT(Places(row, engine::Axis::Vertical),
                Pointwise(FloatNear(0.01f), std::vector{-100.f, 0.f, -100.f}));
    EXPECT_NEAR(row.Child("right")->Angles().z, -36.87f, 0.01f);
    EXPECT_NEAR(row.Child("left")->Angles().z, 36.87f, 0.01f);
}

TEST_F(LayoutPartsTest, APanelShrinksWithItsUpperLeftCornerInPlace) {
    SceneObject& panel = Make(
        "panel: UIContentSizeScaler checkWidth, checkHeight, size 500 200\n"
        "  a: size 150 100\n"
        "  b: size 150 50\n"
        "  c: size 150 50\n");
    world.Step();
    // Three children of 150 need 450 of the 500, so nothing has to shrink yet.
    EXPECT_EQ(panel.Scale().x, 1);
    for (float scale : {500 / 600.f, 500 / 750.f}) {
        // The children now need 600 and then 750. Their height of 0 leaves the width to decide the
        // scale.
        world.Create("more", &panel).Add<engine::RectTransform>().SetSizeDelta({150, 0});
        world.Step();
        EXPECT_FLOAT_EQ(panel.Scale().x, scale);
        // Half of 500 by 200 from the middle puts the upper left corner at -250 100, where it has
        // to stay at any scale.
        Vec2 corner = panel.Rect()->WorldCorners()[3].Flat();
        EXPECT_NEAR(corner.x, -250, 0.01f);
        EXPECT_NEAR(corner.y, 100, 0.01f);
    }
}

TEST_F(LayoutPartsTest, ElementsLieAlongALine) {
    SceneObject& line = Make(
        "line: Line\n"
        "  + UILineRendererLayout lineRenderer line, m_childrens a b c\n"
        "  a: size 10\n"
        "  b: size 10\n"
        "  c: size 10\n");
    auto& layout = *line.Get<UILineRendererLayout>();
    layout.lineRenderer->points = {{-100, 0}, {100, 0}, {100, 200}};
    layout.RecalculatePositions();
    EXPECT_THAT(Places(line, engine::Axis::Horizontal), ElementsAre(-100, 100, 100));
    layout.SetChildrens({line.Child("c"), line.Child("a")});
    // Two children go to the two ends of the line: c to its start and a to its end, at a height of
    // 200. b is no longer in the list and keeps its place. The positions follow without another
    // call.
    EXPECT_THAT(Places(line, engine::Axis::Vertical), ElementsAre(200, 0, 0));
}

TEST_F(LayoutPartsTest, SomethingKeepsItsProportionsOnEveryScreen) {
    SceneObject& art = Make("art: UIScaler, size 100");
    struct Case {
        Vec2 screen;
        float scale;
    };
    // The scale is 16:9 divided by the proportions of the screen: 4:3 gives 4/3 and 2:1 gives 8/9.
    for (const Case& one : {Case{{1440, 1080}, 4 / 3.f}, Case{{2160, 1080}, 8 / 9.f}}) {
        Display::Set(one.screen);
        // The new screen size is taken up when the game gets the focus, without a step.
        world.SetFocused(true);
        EXPECT_FLOAT_EQ(art.Scale().x, one.scale);
    }
}

TEST_F(LayoutPartsTest, OthersComeAndGoWithIt) {
    SceneObject& window = Make(
        "window: size 100\n"
        "  glow: size 10, off\n"
        "  panel: UISubObject objects glow\n");
    // The glow is off in the scene, so it can be on only because the panel has switched it on.
    EXPECT_TRUE(window.Child("glow")->IsOn());
    window.Child("panel")->SetActive(false);
    EXPECT_FALSE(window.Child("glow")->IsOn());
}

TEST_F(LayoutPartsTest, TouchesGoThroughTheHoleAlone) {
    SceneObject& screen = Make(
        "screen: Canvas\n"
        "  button: Image white, size 400\n"
        "  dark: CutOutImage, fill\n");
    SceneObject& dark = *screen.Child("dark");
    // The hole reaches 50 to each side of the middle, which is at 960 540 on the screen. A touch
    // at 1020 is 10 beyond its edge and meets the dark image, although the button is below it
    // there too.
    dark.Get<CutOutImage>()->SetTargetRect({-50, -50, 100, 100});
    EXPECT_EQ(engine::ObjectAt({960, 540}), screen.Child("button"));
    EXPECT_EQ(engine::ObjectAt({1020, 540}), &dark);
}

TEST_F(LayoutPartsTest, PlacesCanBeHadAtOnce) {
    SceneObject& row = Make("row: HorizontalLayout, size 300 100\n  + UIAdvancedLayoutGroup\n");
    world.Create("one", &row).Add<engine::RectTransform>();
    world.Create("two", &row).Add<engine::RectTransform>();
    // No step is made, so the places can come only from this call. Two cells of 100 centred in the
    // row have their middles at -50 and 50.
    row.Get<UIAdvancedLayoutGroup>()->RebuildLayout();
    EXPECT_THAT(Places(row, engine::Axis::Horizontal), ElementsAre(-50, 50));
}

}  // namespace ui
