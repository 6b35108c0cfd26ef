/*
 * Checks containers that show one row for each piece of data, found by a key. Init and Add build
 * or reuse rows from a template below a root, Remove and Clear take them away, and a layout places
 * what is left. There are variants that build rows anew, draw them from a pool or calculate a
 * layout themselves. The template and the root must be set before data comes in.
 */
#include <gmock/gmock.h>

#include "tests/ui/toolkit/Rows.h"
#include "ui/spare/UIContainerLayout.h"
#include "ui/toolkit/UIContainerWithPool.h"
#include "ui/toolkit/UIControlledGrid.h"

namespace ui {

// Takes the name as the key, so two fruits of one name could not be shown together.
class FruitList : public UIContainer<FruitRow, Fruit, std::string> {
    REFLECTED(UIContainer<FruitRow, Fruit, std::string>)
    std::string GetKey(const Fruit& fruit) const override { return fruit.name; }
};

class PooledFruitList : public UIContainerWithPool<FruitRow, Fruit, std::string> {
    REFLECTED(UIContainerWithPool<FruitRow, Fruit, std::string>)
    std::string GetKey(const Fruit& fruit) const override { return fruit.name; }
};

FIELDS(FruitList)
FIELDS(PooledFruitList)

class UIContainerTest : public testing::Test, protected Rows {
protected:
    // Sets what a container needs before it can be filled; both containers of fruits share these
    // fields.
    template <class Container>
    Container& Add() {
        auto& container = list.Add<Container>();
        container.elementTemplate = &rowTemplate;
        container.elementsRoot = list.Rect();
        return container;
    }

    Fruit apple{"apple"}, pear{"pear"}, plum{"plum"};
};

TEST_F(UIContainerTest, ShowsEachPieceOfDataOnce) {
    auto& container = Add<FruitList>();
    container.Init({&apple, &pear});
    EXPECT_EQ(Shown(), "apple pear ");
    // The duplicate is refused before a row is made, which the unchanged list shows after a step.
    EXPECT_THROW(container.Add(apple), std::invalid_argument);
    world.Step();
    EXPECT_EQ(Shown(), "apple pear ") << "nothing was built for it";
    EXPECT_EQ(container.FirstOrDefault().second->shown, "apple");

    container.Remove(apple);
    // Plum is not shown yet, so this does nothing.
    container.Remove(plum);
    container.Add(plum);
    world.Step();
    EXPECT_EQ(Shown(), "pear plum ");
    // Two orders differ here: in the list plum stands last, while in the container's own table it
    // fills the gap apple left at the front.
    EXPECT_EQ(container.FirstOrDefault().first, "plum") << "it took the free place";
    EXPECT_EQ(container.GetByOrigin(apple), nullptr);

    container.DestroyAllInstances();
    world.Step();
    EXPECT_TRUE(list.Children().empty());
    // An empty container gives a default key and a null row.
    EXPECT_EQ(container.FirstOrDefault(), (std::pair<std::string, FruitRow*>()));
}

TEST_F(UIContainerTest, HandsItsElementsToItsLayout) {
    auto& container = Add<FruitList>();
    auto& grid = Element("grid").Add<UIControlledGrid>();
    grid.m_Constraint = GridConstraint::FixedColumnCount;
    container.layout = &grid;
    container.Init({&apple, &pear, &plum});
    // Filling the container only marks the grid as changed; UpdateContainer further down brings it
    // up to date.
    EXPECT_TRUE(grid.Dirty());
    container.Remove(pear);
    container.UpdateContainer();
    EXPECT_EQ(grid.Count(), 2);
    // Plum came third, but with pear gone it moves up to the second cell of the first row, 150
    // across and 50 down.
    EXPECT_EQ(container.GetByOrigin(plum)->Object().Rect()->AnchoredPosition(),
              engine::Vec2(150, -50));
}

// A window is often filled again before it is shown.
TEST_F(UIContainerTest, UsesItsElementsAgainInAHiddenWindowToo) {
    auto& container = Add<PooledFruitList>();
    container.Init({&apple, &pear, &plum});
    // Taken while the rows are visible, as the order in which they were first given out.
    std::vector<FruitRow*> before = list.FindAll<FruitRow>();
    window.SetActive(false);
    container.Clear();
    EXPECT_EQ(Shown(), "");
    // Rows are given out from the first again, whatever they showed before: the one that had apple
    // now shows plum.
    container.Init({&plum, &apple});
    window.SetActive(true);
    EXPECT_EQ(Shown(), "plum apple ");
    EXPECT_THAT(list.FindAll<FruitRow>(), testing::ElementsAre(before[0], before[1]));
    container.Add(pear);
    // The third row was still free, so pear needs no fourth.
    EXPECT_EQ(list.Children().size(), 3);
}

TEST_F(UIContainerTest, ReadsItsFieldsFromAllItsBases) {
    const engine::Type& type = PooledFruitList::StaticType();
    auto& container = Add<PooledFruitList>();
    for (const char* name : {"elementTemplate", "elementsRoot", "layout", "poolContainer"}) {
        // A container has several bases, and a pointer to one of them may lie inside the object.
        // This cast gives the address of the whole object, from which the fields are found.
        void* record = dynamic_cast<void*>(&container);
        EXPECT_NE(type.FindField(name, record), nullptr) << name;
    }
}

class Bead : public engine::Component {
    REFLECTED(engine::Component)
};
class BeadRow : public UIObject<Bead> {
    REFLECTED(UIObject<Bead>)
};
// Uses the place among its siblings as the key, which is distinct as long as the beads share one
// parent, and counts its calculations.
class BeadString : public UIContainerLayout<BeadRow, Bead, int> {
    REFLECTED(UIContainerLayout<BeadRow, Bead, int>)
    int GetKey(const Bead& bead) const override { return bead.Object().SiblingIndex(); }
    void CalculateLayout() override {
        UIContainerLayout::CalculateLayout();
        ++calculated;
    }
    int calculated = 0;
};
FIELDS(Bead)
FIELDS(BeadRow)
FIELDS(BeadString)

TEST_F(UIContainerTest, CalculatesItsOwnLayoutWhenItIsNeeded) {
    auto& container = list.Add<BeadString>();
    container.elementTemplate = &Element("bead row").Add<BeadRow>();
    // The rows go to a root of their own, so that they do not mix with the beads below the list.
    container.elementsRoot = Element("string").Rect();
    for (int i = 0; i < 3; ++i) {
        world.Create("bead", &list).Add<Bead>();
    }
    container.SetAllChilds();
    EXPECT_EQ(container.Count(), 3);
    EXPECT_EQ(container.calculated, 1);
    // Removing a row calculates nothing at once. The first return to view does it, and the second
    // finds nothing changed, which makes 1 + 1 = 2.
    container.Remove(container.FirstOrDefault().second);
    list.SetActive(false);
    list.SetActive(true);
    list.SetActive(false);
    list.SetActive(true);
    EXPECT_EQ(container.calculated, 2);
}

}  // namespace ui
