/*
 * Checks a pool that lends rows made from a template and takes them back for later use. Get lends
 * a free row or, if told to, makes one; the Destroy calls reset rows and keep them. The rows count
 * how often they were prepared and reset, which shows whether they are really the same ones.
 */
#include "ui/toolkit/UIPool.h"

#include <gmock/gmock.h>

#include "tests/ui/toolkit/Rows.h"

namespace ui {

class UIPoolTest : public testing::Test, protected Rows {};

TEST_F(UIPoolTest, GivesOutTheSameElementsInTheSameOrder) {
    UIPool<FruitRow> pool(rowTemplate, list, 3, nullptr);
    std::vector<FruitRow*> out;
    for (int i = 0; i < 3; ++i) {
        out.push_back(pool.Get(WhenEmpty::GiveNothing));
        EXPECT_TRUE(out[i]->Object().IsActive());
        EXPECT_EQ(out[i]->Object().Parent(), &list);
    }
    // The three rows made in advance are out, so the choice between giving nothing and creating
    // matters from here on.
    EXPECT_EQ(pool.Get(WhenEmpty::GiveNothing), nullptr);
    out.push_back(pool.Get(WhenEmpty::Create));
    pool.DestroyAll();
    EXPECT_EQ(Shown(), "");
    EXPECT_TRUE(list.Children().empty());
    EXPECT_THAT(out, testing::Each(testing::Field(&FruitRow::emptied, 1)));
    for (FruitRow* row : out) {
        EXPECT_EQ(pool.Get(WhenEmpty::GiveNothing), row);
        // Preparing belongs to the making of a row: lending it a second time does not repeat it.
        EXPECT_EQ(row->prepared, 1);
    }
}

TEST_F(UIPoolTest, TakesBackWhatLiesSomewhere) {
    UIPool<FruitRow> pool(rowTemplate, list, 0, &list);
    engine::SceneObject& other = Element("other");
    FruitRow* here = pool.Get(WhenEmpty::Create);
    pool.Get(WhenEmpty::Create)->Object().SetParent(&other);
    // Goes by the present parent, so the row that was moved away comes back and the other stays
    // out.
    pool.DestroyAllFrom(other);
    EXPECT_THAT(pool.GetActived(), testing::ElementsAre(here));
    pool.Get(WhenEmpty::Create);
    // Two rows are out before this call and one after it.
    pool.DestroyAll(here->Object());
    EXPECT_EQ(pool.GetActived().size(), 1);
    EXPECT_EQ(here->Object().SiblingIndex(), 0) << "with one parent for all, nothing moves";
}

TEST_F(UIPoolTest, PassesOverWhatSomebodyDestroyed) {
    // A pool without a template cannot create, and gives null instead.
    EXPECT_EQ(UIPool<FruitRow>().Get(WhenEmpty::Create), nullptr);
    UIPool<FruitRow> pool(rowTemplate, list, 1, nullptr);
    FruitRow* row = pool.Get(WhenEmpty::Create);
    pool.Destroy(row);
    pool.Destroy(nullptr);
    // The row is free in the pool when it is destroyed from outside, so Get has to notice that and
    // make another.
    row->Object().Destroy();
    EXPECT_NE(pool.Get(WhenEmpty::Create), row);
}

}  // namespace ui
