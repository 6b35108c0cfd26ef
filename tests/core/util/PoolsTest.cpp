/*
 * Checks pools that hand objects out and take them back: a plain one, one that remembers what is
 * out, a ring of fixed size and a pool kept in the scene. The object pools share one template
 * component. A reused object is recognised by its address, and a new one by the number of children
 * or of calls to the maker.
 */
#include <gmock/gmock.h>

#include "core/util/ArrayPool.h"
#include "core/util/ObjectsPoolWithList.h"
#include "core/util/PoolManager.h"

namespace core {

using engine::SceneObject;
using testing::ElementsAre;

class Pooled : public engine::Component, public IScenePoolable {
    REFLECTED(engine::Component)
    SceneObject& gameObject() override { return Object(); }
    // Called when the object goes back into store, and OnPoolExit when it is taken out; the
    // counters show that each happened once.
    void OnPoolEnter() override { ++entered; }
    void OnPoolExit() override { ++left; }
    int entered = 0;
    int left = 0;
};
FIELDS(Pooled)

class PoolsTest : public testing::Test {
protected:
    engine::World world;
    SceneObject& root = world.Create("root");
    Pooled& original = world.Create("row").Add<Pooled>();
};

TEST_F(PoolsTest, HandsOutWhatCameBackLastAndNothingDestroyed) {
    ObjectsPool<Pooled> pool(original, &root);
    Pooled& a = pool.Pop();
    Pooled& b = pool.Pop();
    EXPECT_EQ(root.Children().size(), 2);
    pool.Push(a);
    pool.Push(b);
    // b came back last and would be next, but it no longer exists. The pool passes it over and
    // returns a, and the Pop after that has to make a new one.
    b.Object().DestroyNow();
    EXPECT_EQ(&pool.Pop(), &a);
    pool.Pop();
    EXPECT_EQ(root.Children().size(), 2);
}

TEST_F(PoolsTest, TakesAllBackInReverse) {
    std::vector<Pooled*> out, back;
    ObjectsPoolWithList<Pooled> pool(
        original, nullptr, [&](Pooled& one) { out.push_back(&one); },
        [&](Pooled& one) { back.push_back(&one); });
    pool.Pop();
    pool.Pop().Object().Destroy();
    pool.Pop();
    pool.Clear();
    // The second was destroyed while it was out, so it is not given back; the others return from
    // the newest to the oldest. The oldest thus comes back last and is the first to be handed out
    // again.
    EXPECT_THAT(back, ElementsAre(out[2], out[0]));
    EXPECT_TRUE(pool.List().empty());
    EXPECT_EQ(&pool.Pop(), out[0]);
}

TEST(ArrayPoolTest, KeepsTheNewest) {
    ArrayPool<char> pool(3);
    for (char c : {'a', 'b', 'c', 'd'}) {
        pool.Add(c);
    }
    EXPECT_EQ(pool.Count(), 3);
    // Item 0 is the newest. With room for 3, adding d pushed a out.
    EXPECT_EQ(pool.Item(0), 'd');
    EXPECT_EQ(pool.Item(2), 'b');
    // The argument is a number of items and not an index: the newest one, d, goes and c takes its
    // place.
    pool.Remove(1);
    EXPECT_EQ(pool.Count(), 2);
    EXPECT_EQ(pool.Item(0), 'c');
    pool.Reset();
    pool.Add('e');
    EXPECT_EQ(pool.Count(), 1);
    EXPECT_EQ(pool.Item(0), 'e');
}

TEST_F(PoolsTest, TheScenePoolKeepsWhatIsInStoreOffAndApart) {
    int made = 0;
    auto make = [&](const std::string&) -> Pooled& {
        ++made;
        return world.Clone(original.Object()).GetOrAdd<Pooled>();
    };
    auto pool = PoolManager::GetInstance().InitPool<Pooled>("effects", make, PoolShows::WhatIsOut);
    pool->Precache("spark", 2);
    SceneObject* store = world.Find("[Pool]spark");
    ASSERT_NE(store, nullptr);
    EXPECT_EQ(store->Parent()->Name(), "effects");
    EXPECT_EQ(store->Children().size(), 2);

    Pooled& spark = pool->GetObject("spark");
    EXPECT_EQ(spark.Object().Name(), "spark");
    EXPECT_TRUE(spark.Object().IsActive());
    // Moved away on purpose, to show that going back into store also restores the parent.
    spark.Object().SetParent(&root);
    spark.DespawnAction();
    EXPECT_FALSE(spark.Object().IsActive());
    EXPECT_EQ(spark.Object().Parent(), store);
    EXPECT_EQ(spark.left, 1);
    // Precache is not counted as entering, so this one comes from DespawnAction.
    EXPECT_EQ(spark.entered, 1);
    EXPECT_EQ(&pool->GetObject("spark"), &spark);
    // Both objects were made by Precache; neither request needed another.
    EXPECT_EQ(made, 2);

    pool->Clear();
    world.Step();
    EXPECT_EQ(world.Find("[Pool]spark"), nullptr);
    EXPECT_THROW(ScenePool<Pooled>(nullptr, root, PoolShows::Nothing), std::invalid_argument);
}

}  // namespace core
