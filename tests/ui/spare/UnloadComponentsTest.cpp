/*
 * Checks two components that act when their object goes: one saves a part of it for a while, the
 * other frees a picture. Both tests write a small bundle, load it and make an object from its
 * template, as the game would.
 */
#include <gmock/gmock.h>

#include "engine/scene/Template.h"
#include "tests/GameBundles.h"
#include "ui/spare/UnloadTextureOnDisable.h"

namespace ui {

class UnloadComponentsTest : public testing::Test, protected GameBundles {};

TEST_F(UnloadComponentsTest, WhatIsBelowADestroyedObjectCanOutliveItForAWhile) {
    Write("park/parts/Rocket.scene",
          "rocket:\n  + UnparentOnDestroy target smoke, destroyrTargetTime 0.5\n"
          "  body:\n    smoke:\n      + DestroyObjectByTimer\n");
    LoadBundles();
    engine::SceneObject& rocket = engine::Assets::Get<engine::Template>("parts/Rocket")->Make();
    // Held by a Ref, which turns empty when the object is destroyed and so can be asked
    // afterwards. The plain reference to the rocket must not be used once it is gone, hence the
    // search by name below.
    engine::Ref<engine::SceneObject> smoke = rocket.FindByName("smoke");
    rocket.Destroy();
    // 25 steps fall short of the 0.5 seconds and 35 exceed them, so the smoke is seen both before
    // and after its end.
    world.Steps(25);
    EXPECT_EQ(world.Find("rocket"), nullptr);
    ASSERT_TRUE(smoke);
    EXPECT_TRUE(smoke->IsActive());
    world.Steps(10);
    EXPECT_FALSE(smoke);
}

TEST_F(UnloadComponentsTest, APictureLeavesTheMemoryWithItsObject) {
    Write("park/art/unload-tree.svg", R"(<svg viewBox="0 0 2 2"/>)");
    Write("park/Tree.scene",
          "tree: Image unload-tree, size 9\n  + UnloadTextureOnDisable image tree\n");
    LoadBundles();
    engine::SceneObject& tree = engine::Assets::Get<engine::Template>("park:Tree")->Make();
    // Throws away what earlier work has left in the list, so that it holds only what this test
    // unloads.
    engine::ImageTable::TakeUnloaded();
    // While the component is disabled, switching the object off must leave the picture in memory.
    tree.Get<UnloadTextureOnDisable>()->Disabled = true;
    tree.SetActive(false);
    EXPECT_TRUE(engine::ImageTable::TakeUnloaded().empty());
    tree.SetActive(true);
    tree.Get<UnloadTextureOnDisable>()->Disabled = false;
    tree.SetActive(false);
    EXPECT_THAT(engine::ImageTable::TakeUnloaded(),
                testing::ElementsAre(engine::Pictures::Find("park:unload-tree")->image));
}

}  // namespace ui
