/*
 * Pops the same effect several times and follows the objects through the pool. An effect still
 * playing isn't handed out, so a second pop gives another object; after 120 more steps both are
 * back and are reused in the order they were first taken. An unknown name gives null.
 */
#include "levelscreen/view/PoolManager.h"

#include <gtest/gtest.h>

#include "assets/bundles/AssetBundlesLoader.h"
#include "engine/data/Assets.h"
#include "engine/data/Content.h"
#include "engine/scene/World.h"

namespace levelscreen {

TEST(BoardEffects, ComeBackToTheirPoolAndAreUsedAgain) {
    engine::World world;
    assets::AssetBundlesLoader::LoadShippedBundles();
    auto& pool = world.Create("pool").Add<PoolManager>();
    pool.pooled = engine::Assets::Get<engine::Template>("match3:scenes/Effects");

    engine::SceneObject* first = pool.Pop("StoneTap", {1, 0});
    world.Steps(10);
    engine::SceneObject* second = pool.Pop("StoneTap", {2, 0});
    EXPECT_NE(first, second);
    EXPECT_EQ(first->WorldPosition(), engine::Vec3(1, 0));
    EXPECT_TRUE(first->IsActive());
    world.Steps(120);
    EXPECT_FALSE(first->IsActive());

    // A reused object has to take the new angle, not keep the one from its first use.
    EXPECT_EQ(pool.Pop("StoneTap", {3, 0}, 90), first);
    EXPECT_EQ(first->Angles().z, 90);
    EXPECT_TRUE(first->IsActive());
    EXPECT_EQ(pool.Pop("StoneTap", {}), second);
    EXPECT_EQ(pool.Pop("no such effect", {}), nullptr);
    engine::Assets::UnloadAll();
    engine::Content::Close();
}

}  // namespace levelscreen
