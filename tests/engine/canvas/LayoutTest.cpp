/*
 * Makes groups from scene text, lets the world lay them out and checks where their children end
 * up. PlacesIn writes the frames of the children into one string, which is compared with the
 * numbers expected. The later tests change a text, destroy a child or turn the screen, and check
 * that the groups follow.
 */
#include <gtest/gtest.h>

#include "engine/base/Format.h"
#include "engine/canvas/Label.h"
#include "engine/canvas/LayoutGroup.h"
#include "engine/text/Font.h"
#include "tests/engine/canvas/Easel.h"

namespace engine {

class LayoutTest : public testing::Test, protected Easel {
protected:
    // Left edge, lower edge, width and height of what lies directly below, seen from its own
    // corner.
    static std::string PlacesIn(const SceneObject& object) {
        std::string places;
        for (auto& child : object.Children()) {
            // Taken as a difference of corners in the world, so that neither anchors nor pivots
            // matter.
            Vec3 corner = child->Rect()->WorldCorners()[0] - object.Rect()->WorldCorners()[0];
            Vec2 size = child->Rect()->Size();
            places += places.empty() ? "" : " | ";
            places += Format("{0:0.#} {1:0.#} {2:0.#} {3:0.#}", corner.x, corner.y, size.x, size.y);
        }
        return places;
    }
};

TEST_F(LayoutTest, PlacesWhatLiesBelow) {
    // In the first case 40 + 10 + 50 = 100 of 300 are used, so the row starts at 100, and a height
    // of 50 in 100 leaves 25 below. With right, top and padding 5 8 the row ends at 295 and its
    // elements hang from 92, which puts the first at 92 - 50 = 42. Five elements in two rows need
    // three columns. An element that is off or ignored keeps its own place and takes no room.
    struct {
        std::string group;
        std::string elements;
        std::string places;
    } cases[] = {
        {"HorizontalLayout spacing 10, size 300 100", "a: size 40 50\n  b: size 50 20\n",
         "100 25 40 50 | 150 40 50 20"},
        {"HorizontalLayout spacing 10, size 300 100, align Right, down Top, padding 5 8",
         "a: size 40 50\n  b: size 50 20\n", "195 42 40 50 | 245 72 50 20"},
        {"HorizontalLayout stretch, size 300 100, padding 10", "a: size 40 50\n  b: size 50 20\n",
         "105 10 40 80 | 145 10 50 80"},
        {"VerticalLayout spacing 10, size 100 300", "a: size 40 50\n  b: size 50 20\n",
         "30 140 40 50 | 25 110 50 20"},
        {"HorizontalLayout, size 300 100",
         "a: size 40 50\n  b: size 50 20\n    + LayoutItem grow\n", "0 25 40 50 | 40 0 260 100"},
        {"HorizontalLayout, size 300 100",
         "a: size 40 50, off\n  b: size 50 20\n    + LayoutItem best 80 30\n",
         "130 25 40 50 | 110 35 80 30"},
        {"HorizontalLayout, size 300 100",
         "a: size 40 50, at left\n    + LayoutItem ignored\n  b: size 50 20\n",
         "0 25 40 50 | 125 40 50 20"},
        {"GridLayout 2, cell 40 30, spacing 10, size 100 100",
         "a: size 1\n  b: size 1\n  c: size 1\n", "5 55 40 30 | 55 55 40 30 | 5 15 40 30"},
        {"GridLayout rows 2, cell 40 30, size 120 100",
         "a: size 1\n  b: size 1\n  c: size 1\n  d: size 1\n  e: size 1\n",
         "0 50 40 30 | 40 50 40 30 | 80 50 40 30 | 0 20 40 30 | 40 20 40 30"},
        {"GridLayout cell 40 30, size 119 60, down Top", "a: size 1\n  b: size 1\n  c: size 1\n",
         "19.5 30 40 30 | 59.5 30 40 30 | 19.5 0 40 30"},
        {"GridLayout 3, cell 0 0, spacing 6, size 300 100", "a: size 1\n  b: size 1\n",
         "0 0 96 100 | 102 0 96 100"},
        // A group is as large as what is in it.
        {"VerticalLayout, size 100 300, spacing 10",
         "a: HorizontalLayout spacing 4\n    x: size 20\n    y: size 30\n  b: size 50 20\n",
         "23 150 54 30 | 25 120 50 20"},
        // An empty one has no frame either.
        {"VerticalLayout, size 100 300, spacing 10",
         "a: size 40 50\n  b: VerticalLayout padding 20\n", "30 130 40 50 | 50 120 0 0"},
    };
    for (auto& [group, elements, places] : cases) {
        SceneObject& object = Make("group: " + group + "\n  " + elements);
        // The second time from what the first one has made of it, and after a wider one.
        world.Step();
        // More than places can change here: the grid of 119 has room for two cells of 40 in a row,
        // at 129 for three, and has to come back to two.
        object.Rect()->SetSize(Axis::Horizontal, object.Rect()->Size().x + 10);
        world.Step();
        object.Rect()->SetSize(Axis::Horizontal, object.Rect()->Size().x - 10);
        world.Step();
        EXPECT_EQ(PlacesIn(object), places) << group;
    }
}

TEST_F(LayoutTest, TextsWrapAndTheirColumnGrowsWithThem) {
    Font::AddList(Content::DefaultRoot() / "shared/fonts.txt");
    SceneObject& column = Make(
        "column: VerticalLayout spacing 10, padding 20, size 400 0\n"
        "  + ContentFitter Height\n"
        "  text: Label Hello\n"
        "  picture: Image coin, size 100\n");
    world.Step();
    auto& label = *column.Find<Label>();
    float oneLine = column.Rect()->Size().y;
    EXPECT_EQ(label.Layout().Lines().size(), 1);

    label.text = "Hello to everybody who has come to this picnic in the park today";
    // Told about the label, it must also reach the column around it, without a step of the world.
    LayoutGroup::LayOut(label.Object());
    EXPECT_GT(label.Layout().Lines().size(), 2);
    EXPECT_EQ(label.Object().Rect()->Size().x, 360);
    // 150 is the padding of 2 * 20, the spacing of 10 and the picture's 100.
    EXPECT_FLOAT_EQ(column.Rect()->Size().y, label.Layout().Preferred().y + 150)
        << "at once, when told";
    EXPECT_GT(column.Rect()->Size().y, oneLine);

    label.Object().Destroy();
    // No step has passed since Destroy, yet just the picture and the padding may count: 100 + 40.
    LayoutGroup::LayOut(column);
    EXPECT_EQ(column.Rect()->Size().y, 140) << "what is destroyed takes no room";
}

// And back: what its file says holds again.
TEST_F(LayoutTest, HasAnotherFormOnAnUprightScreen) {
    SceneObject& row = Make(
        "group: GridLayout 2, cell 40 30, spacing 10, size 100 100\n"
        "  + Upright \"columns 1, size 60 100\"\n"
        "  a: size 1\n  b: size 1\n");
    SceneObject& fold =
        Make("fold: FoldingLayout spacing 10, size 100\n  a: size 20\n  b: size 20\n");
    const std::string wide = "5 35 40 30 | 55 35 40 30", folded = "25 40 20 20 | 55 40 20 20";
    // The display isn't part of this world and outlasts the test, so its size is put back at the
    // end of each turn.
    const Vec2 before = Display::Size();
    for (int turns = 0; turns < 2; ++turns) {
        world.Steps(2);
        EXPECT_EQ(PlacesIn(row), wide);
        EXPECT_EQ(PlacesIn(fold), folded);
        Display::Set({before.y, before.x});
        world.Steps(2);
        // One column now: a cell of 40 in 60 leaves 10 at the sides, and 30 + 10 + 30 in 100
        // leaves 15 below.
        EXPECT_EQ(PlacesIn(row), "10 55 40 30 | 10 15 40 30");
        EXPECT_EQ(PlacesIn(fold), "40 55 20 20 | 40 25 20 20");
        Display::Set(before);
    }
}

}  // namespace engine
