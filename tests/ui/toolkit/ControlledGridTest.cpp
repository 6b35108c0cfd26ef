#include <gmock/gmock.h>

#include "engine/canvas/LayoutGroup.h"
#include "engine/scene/World.h"
#include "ui/toolkit/UIControlledGridInfinity.h"

namespace ui {

using engine::Axis;
using engine::Vec2;
using testing::ElementsAre;

class ControlledGridTest : public testing::Test {
protected:
    // A layout of 400 x 300 with so many cells below it.
    template <class Grid>
    Grid& Make(int cells) {
        engine::SceneObject& object = world.Create("grid");
        object.Add<engine::RectTransform>().SetSizeDelta({400, 300});
        Grid& grid = object.Add<Grid>();
        for (int i = 0; i < cells; ++i) {
            world.Create("cell", &object).Add<engine::RectTransform>();
        }
        grid.GetChilds();
        return grid;
    }

    // The upper left corner of a cell, from that of the grid.
    static Vec2 Corner(const UIControlledLayout& grid, int cell) {
        const engine::RectTransform& rect = *grid.rectChildren[cell];
        return {rect.AnchoredPosition().x - rect.Size().x / 2,
                -rect.AnchoredPosition().y - rect.Size().y / 2};
    }

    engine::World world;
};

TEST_F(ControlledGridTest, PlacesItsCellsAsTold) {
    using enum GridConstraint;
    struct Case {
        const char* what;
        int cells;
        GridConstraint constraint;
        int count;
        ui::Corner corner;
        Axis axis;
        ChildAlignment align;
        Vec2 second, last;
        Vec2 size;  // of the grid, afterwards
    };
    auto upperLeft = ui::Corner::UpperLeft;
    auto alignUpperLeft = ChildAlignment::UpperLeft;
    auto across = Axis::Horizontal;
    for (const Case& one : {
             Case{"rows of three",
                  7,
                  FixedColumnCount,
                  3,
                  upperLeft,
                  across,
                  alignUpperLeft,
                  {120, 5},
                  {10, 145},
                  {400, 220}},
             Case{"two full rows",
                  6,
                  FixedColumnCount,
                  3,
                  upperLeft,
                  across,
                  alignUpperLeft,
                  {120, 5},
                  {230, 75},
                  {400, 150}},
             Case{"from below",
                  5,
                  FixedColumnCount,
                  3,
                  ui::Corner::LowerRight,
                  across,
                  alignUpperLeft,
                  {120, 75},
                  {120, 5},
                  {400, 150}},
             Case{"two rows",
                  5,
                  FixedRowCount,
                  2,
                  upperLeft,
                  Axis::Vertical,
                  alignUpperLeft,
                  {10, 75},
                  {230, 5},
                  {345, 300}},
             Case{"as many as fit",
                  5,
                  Flexible,
                  0,
                  upperLeft,
                  across,
                  alignUpperLeft,
                  {120, 5},
                  {120, 75},
                  {400, 300}},
             Case{"in the middle",
                  5,
                  Flexible,
                  0,
                  upperLeft,
                  across,
                  ChildAlignment::MiddleCentre,
                  {147.5f, 80},
                  {147.5f, 150},
                  {400, 300}},
             Case{"in the middle of what grows",
                  5,
                  FixedColumnCount,
                  3,
                  upperLeft,
                  across,
                  ChildAlignment::LowerLeft,
                  {120, 5},
                  {120, 75},
                  {400, 150}},
         }) {
        auto& grid = Make<UIControlledGrid>(one.cells);
        grid.cellSize = {100, 60};
        grid.spacing = {10, 10};
        grid.padding = {10, 15, 15, 5};
        grid.m_Constraint = one.constraint;
        grid.m_ConstraintCount = one.count;
        grid.startCorner = one.corner;
        grid.startAxis = one.axis;
        grid.childAlignment = one.align;
        grid.CalculateLayout();
        EXPECT_EQ(Corner(grid, 1), one.second) << one.what;
        EXPECT_EQ(Corner(grid, one.cells - 1), one.last) << one.what;
        EXPECT_EQ(grid.Object().Rect()->Size(), one.size) << one.what;
    }
}

TEST_F(ControlledGridTest, PlacesOnlyWhenToldOrSwitchedOn) {
    auto& grid = Make<UIControlledGrid>(3);
    grid.Object().Children()[1]->SetActive(false);
    grid.Object().Children()[2]->Add<engine::LayoutItem>().ignored = true;
    grid.GetChilds();
    EXPECT_EQ(grid.Count(), 1);
    grid.AddChild(*grid.Object().Children()[1]->Rect());
    world.Steps(2);
    EXPECT_EQ(Corner(grid, 1), Vec2(-50, -50));
    grid.Object().SetActive(false);
    grid.Object().SetActive(true);
    EXPECT_EQ(Corner(grid, 1), Vec2(100, 0));
    EXPECT_FALSE(grid.Dirty());

    grid.Object().Children()[0]->Destroy();
    grid.CalculateLayout();
    EXPECT_EQ(Corner(grid, 1), Vec2(100, 0)) << "it keeps its place beside one that is gone";
    grid.ClearAndDestroyChilds();
    world.Step();
    EXPECT_EQ(grid.Object().Children().size(), 1);
}

TEST_F(ControlledGridTest, TheRingGoesRound) {
    auto& ring = Make<UIControlledGridInfinity>(5);
    ring.m_Constraint = GridConstraint::FixedRowCount;
    ring.m_ConstraintCount = 1;
    ring.cellSize = {80, 80};
    ring.spacing = {20, 0};
    std::vector<int> told;
    ring.onCurrentChange.Add(&ring, [&](int cell) { told.push_back(cell); });
    ring.CalculateLayout();
    auto places = [&ring] {
        std::vector<float> all;
        for (engine::RectTransform* cell : ring.rectChildren) {
            all.push_back(cell->AnchoredPosition().x);
        }
        return all;
    };
    EXPECT_THAT(places(), ElementsAre(40, 140, 240, -160, -60));
    for (float x : {-40.f, -60.f, -40.f, -250.f, -750.f, -70'050.f, 90.f}) {
        ring.SetOffset({x, 0});
    }
    EXPECT_THAT(told, ElementsAre(1, 0, 2, 3, 0, 4)) << "half-way, the even one counts";
    EXPECT_THAT(places(), ElementsAre(130, 230, -170, -70, 30));
}

TEST_F(ControlledGridTest, AnEmptyRingStandsStill) {
    auto& ring = Make<UIControlledGridInfinity>(0);
    ring.SetOffset({-500, 0});
    ring.AddChild(world.Create("cell", &ring.Object()).Add<engine::RectTransform>());
    ring.SetOffset({-600, 0});
    EXPECT_EQ(ring.Count(), 1);
}

}  // namespace ui
