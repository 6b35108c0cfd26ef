#include <gmock/gmock.h>

#include "engine/scene/Template.h"
#include "tests/GameBundles.h"

namespace ui {

class UnloadComponentsTest : public testing::Test, protected GameBundles {};

TEST_F(UnloadComponentsTest, WhatIsBelowADestroyedObjectCanOutliveItForAWhile) {
    Write("park/parts/Rocket.scene",
          "rocket:\n  + UnparentOnDestroy target smoke, destroyrTargetTime 0.5\n"
          "  body:\n    smoke:\n      + DestroyObjectByTimer\n");
    LoadBundles();
    engine::SceneObject& rocket = engine::Assets::Get<engine::Template>("parts/Rocket")->Make();
    engine::Ref<engine::SceneObject> smoke = rocket.FindByName("smoke");
    rocket.Destroy();
    world.Steps(25);
    EXPECT_EQ(world.Find("rocket"), nullptr);
    ASSERT_TRUE(smoke);
    EXPECT_TRUE(smoke->IsActive());
    world.Steps(10);
    EXPECT_FALSE(smoke);
}

}  // namespace ui
