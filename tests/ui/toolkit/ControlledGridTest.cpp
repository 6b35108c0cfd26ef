/*
 * Checks where grids put their cells, when they do so, and how a ring of cells wraps round and
 * tells its current one. A grid works on its own list of cells, which GetChilds and AddChild fill.
 * CalculateLayout then places what is in the list, so creating a child is not enough to have it
 * placed. Corner turns the result into distances from the grid's upper left corner.
 */
#include <gmock/gmock.h>

#include "engine/base/Format.h"
#include "engine/canvas/LayoutGroup.h"
#include "tests/engine/canvas/Easel.h"
#include "ui/toolkit/UIControlledGridInfinity.h"

namespace ui {

using engine::Axis;
using engine::Vec2;
using testing::ElementsAre;

class ControlledGridTest : public testing::Test, protected engine::Easel {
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
        // The cells were created after the grid, so it has to collect them now.
        grid.GetChilds();
        return grid;
    }

    // The upper left corner of a cell, from that of the grid.
    static Vec2 Corner(const UIControlledLayout& grid, int cell) {
        // The position is that of the cell's middle, and y grows upwards. Half the size is taken
        // off and y is negated, so a cell of 100 by 100 at 0 0 has its corner at -50 -50.
        const engine::RectTransform& rect = *grid.rectChildren[cell];
        return {rect.AnchoredPosition().x - rect.Size().x / 2,
                -rect.AnchoredPosition().y - rect.Size().y / 2};
    }
};

TEST_F(ControlledGridTest, PlacesItsCellsAsTold) {
    struct {
        std::string fields;
        int cells;
        const char* places;  // of the second and the last cell, and the size of the grid
    } cases[] = {
        {"m_Constraint FixedColumnCount, m_ConstraintCount 3", 7, "120 5, 10 145, 400 220"},
        {"m_Constraint FixedColumnCount, m_ConstraintCount 3", 6, "120 5, 230 75, 400 150"},
        {"m_Constraint FixedColumnCount, m_ConstraintCount 3, startCorner LowerRight", 5,
         "120 75, 120 5, 400 150"},
        {"m_Constraint FixedColumnCount, m_ConstraintCount 3, childAlignment LowerLeft", 5,
         "120 5, 120 75, 400 150"},
        {"m_Constraint FixedRowCount, startAxis Vertical", 5, "10 75, 230 5, 345 300"},
        {"startAxis Horizontal", 5, "120 5, 120 75, 400 300"},  // as many as fit
        {"childAlignment MiddleCentre", 5, "147.5 80, 147.5 150, 400 300"},
    };
    for (auto& [fields, cells, places] : cases) {
        std::string text = "grid: UIControlledGrid cellSize 100 60, spacing 10 10, size 400 300, ";
        text += "padding 10 15 15 5, " + fields + "\n";
        for (int i = 0; i < cells; ++i) {
            text += "  cell: size 10\n";
        }
        // Named in full because the fixture's own Make hides the one of Easel.
        auto& grid = *Easel::Make(text).Get<UIControlledGrid>();
        Vec2 second = Corner(grid, 1);
        Vec2 last = Corner(grid, cells - 1);
        Vec2 size = grid.Object().Rect()->Size();
        EXPECT_EQ(engine::Format("{0} {1}, {2} {3}, {4} {5}", second.x, second.y, last.x, last.y,
                                 size.x, size.y),
                  places)
            << fields;
    }
}

TEST_F(ControlledGridTest, PlacesOnlyWhenToldOrSwitchedOn) {
    auto& grid = Make<UIControlledGrid>(3);
    grid.Object().Children()[1]->SetActive(false);
    grid.Object().Children()[2]->Add<engine::LayoutItem>().ignored = true;
    grid.GetChilds();
    // The cell that is off and the one that is ignored are both left out.
    EXPECT_EQ(grid.Count(), 1);
    // Given by hand, a cell is taken although it is off.
    grid.AddChild(*grid.Object().Children()[1]->Rect());
    world.Steps(2);
    // Two steps have passed and the cell is still where it was created, as a new cell alone starts
    // no layout.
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
    // Only cells in the grid's list are destroyed. The ignored one was never in it and remains.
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
    // Five cells at 100 apart make a ring of 500. The last two would be at 340 and 440 and are
    // moved back by that length to -160 and -60.
    EXPECT_THAT(places(), ElementsAre(40, 140, 240, -160, -60));
    // Offsets are absolute. The current cell is -x / 100, rounded and taken round the five: -250
    // gives 2.5 and so 2, -750 gives 7.5, so 8 and cell 3, and 90 gives -0.9, so -1 and cell 4.
    // The first -40 still means cell 0 and tells nothing.
    for (float x : {-40.f, -60.f, -40.f, -250.f, -750.f, -70'050.f, 90.f}) {
        ring.SetOffset({x, 0});
    }
    EXPECT_THAT(told, ElementsAre(1, 0, 2, 3, 0, 4)) << "half-way, the even one counts";
    // All are moved by the last offset of 90. The third would be at 330 and comes round to -170.
    EXPECT_THAT(places(), ElementsAre(130, 230, -170, -70, 30));
}

TEST_F(ControlledGridTest, AnEmptyRingStandsStill) {
    auto& ring = Make<UIControlledGridInfinity>(0);
    // A ring without cells has no length to go round and no current cell, yet it must bear being
    // moved.
    ring.SetOffset({-500, 0});
    ring.AddChild(world.Create("cell", &ring.Object()).Add<engine::RectTransform>());
    // The new cell has not been laid out yet when the ring is moved again.
    ring.SetOffset({-600, 0});
    EXPECT_EQ(ring.Count(), 1);
}

}  // namespace ui
