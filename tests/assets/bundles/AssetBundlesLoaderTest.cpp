#include "assets/bundles/AssetBundlesLoader.h"

#include <gmock/gmock.h>

#include "assets/ArraySO.h"
#include "engine/base/Device.h"
#include "engine/base/Preferences.h"
#include "engine/draw/Display.h"
#include "settings/GameSettings.h"
#include "settings/GeneralSettings.h"
#include "tests/GameBundles.h"

namespace assets {

using testing::ElementsAre;

class AssetBundlesLoaderTest : public testing::Test, protected GameBundles {
protected:
    AssetBundlesLoaderTest() {
        Write("park/lists/Trees.asset", "SpriteArraySO\n  array park/oak park/elm\n");
        Write("park/scenes/Pond.scene", "pond:\n");
        Write("park/parts/Duck.scene", "duck:\n");
        Write("park/quests.xml", "<quests/>");
        engine::Content::Open(folder.path);
    }
};

TEST_F(AssetBundlesLoaderTest, ABundleThatIsNotLoadedHasNothing) {
    AssetBundlesLoader& loader = AssetBundlesLoader::CreateInstance(true);
    EXPECT_EQ(loader.GetBundleAsset<SpriteArraySO>("park", "lists/Trees"), nullptr);
    EXPECT_EQ(loader.GetBundleText("park", "quests.xml"), std::nullopt);

    LoadBundles();
    auto* trees = loader.GetBundleAsset<SpriteArraySO>("park", "lists/Trees");
    ASSERT_NE(trees, nullptr);
    EXPECT_EQ(trees->GetByName("elm"), "park/elm");
    EXPECT_EQ(trees->GetByName("Elm"), "");
    EXPECT_EQ(loader.GetBundleAssetByName<SpriteArraySO>("park", "Trees"), trees);
    EXPECT_EQ(loader.GetBundleAssetByName<ObjectArraySO>("park", "Trees"), nullptr);
    EXPECT_THAT(loader.GetAllBundleAssets<SpriteArraySO>("park"), ElementsAre(trees));
    EXPECT_EQ(loader.GetBundleText("park", "quests.xml"), "<quests/>");
    EXPECT_EQ(loader.GetSceneFromBundle("park", 0), "Pond");
    EXPECT_EQ(loader.GetSceneFromBundle("park", 1), "");
}

TEST_F(AssetBundlesLoaderTest, LoadingGoesOnAndTellsOnce) {
    AssetBundlesLoader& loader = AssetBundlesLoader::CreateInstance(true);
    loader.StreamingBundlesStorage->AddBundleParams({.name = "park", .hash = "a", .isExist = true});
    loader.StreamingBundlesStorage->AddBundleParams({.name = "sea", .isExist = false});
    std::vector<std::string> calls;
    auto note = [&calls](std::string what) { return [&calls, what] { calls.push_back(what); }; };
    loader.OnAssetBundleLoad.AddLasting([&calls](std::string name) { calls.push_back(name); });
    loader.LoadAssetBundleWithCallback("park", Necessary::Yes, note("first"));
    loader.LoadAssetBundleWithCallback("park", Necessary::Yes, note("second"));
    loader.LoadAssetBundleWithCallback("sea", Necessary::No, note("never"));
    loader.LoadAssetBundleWithCallback("unknown", Necessary::No, note("never"));
    EXPECT_FALSE(loader.IsAssetBundleLoaded("park"));
    world.Steps(3);
    EXPECT_THAT(calls, ElementsAre("park", "first"));
    EXPECT_EQ(loader.GetBundleLoadingProgress("park"), 1);
    EXPECT_EQ(loader.GetBundleLoadingProgress("sea"), 0);
    EXPECT_TRUE(loader.IsBundleCached("park"));
    loader.LoadAssetBundleWithCallback("park", Necessary::Yes, note("at once"));
    EXPECT_THAT(calls, ElementsAre("park", "first", "at once"));
}

TEST_F(AssetBundlesLoaderTest, TheServersListDecidesWhetherTheShippedCopyWillDo) {
    AssetBundlesLoader& loader = AssetBundlesLoader::CreateInstance(true);
    for (const char* name : {"park", "old", "forced"}) {
        loader.StreamingBundlesStorage->AddBundleParams(
            {.name = name, .hash = "a", .isExist = true});
    }
    loader.ServerBundlesStorage->AddBundleParams({.name = "park", .hash = "a"});
    loader.ServerBundlesStorage->AddBundleParams({.name = "old", .hash = "b"});
    loader.ServerBundlesStorage->AddBundleParams(
        {.name = "forced", .hash = "a", .forceUpdate = true});
    for (const char* name : {"park", "old", "forced"}) {
        loader.LoadAssetBundle(name, Necessary::No);
    }
    world.Steps(3);
    EXPECT_TRUE(loader.IsAssetBundleLoaded("park"));
    EXPECT_FALSE(loader.IsAssetBundleLoaded("old"));
    EXPECT_FALSE(loader.IsAssetBundleLoaded("forced"));
}

TEST_F(AssetBundlesLoaderTest, WhatWasTakenFromABundleStaysOrGoes) {
    AssetBundlesLoader& loader = LoadBundles();
    engine::Ref<SpriteArraySO> trees = loader.GetBundleAssetByName<SpriteArraySO>("park", "Trees");
    loader.UnloadAssetBundle("park", AssetBundlesLoader::Taken::Stay);
    EXPECT_FALSE(loader.IsAssetBundleLoaded("park"));
    EXPECT_FALSE(trees.Lost());
    LoadBundles();
    loader.UnloadAssetBundle("park", AssetBundlesLoader::Taken::Go);
    EXPECT_TRUE(trees.Lost());
}

TEST_F(AssetBundlesLoaderTest, SmallScreensWithLittleMemoryGetSmallPictures) {
    struct Case {
        int memory;
        engine::Vec2 screen;
        int preference;
        bool small;
    };
    for (Case c : {Case{1550, {1920, 1080}, 0, false},
                   {1024, {1280, 720}, 0, true},
                   {1551, {1280, 720}, 0, false},
                   {8000, {1920, 1080}, 1, true}}) {
        engine::Device::SetMemory(c.memory);
        engine::Display::Set(c.screen);
        engine::Preferences::SetWhole("GraphicsSD", c.preference);
        EXPECT_EQ(
            AssetBundlesLoader::CalculateAssetBundleVariant() == AssetBundlesVariant::GraphicsSD,
            c.small)
            << c.memory;
    }
    AssetBundlesLoader& loader = AssetBundlesLoader::CreateInstance(true);
    EXPECT_EQ(loader.AppendVariantName("characters"), "characterssd");
    EXPECT_EQ(loader.AppendVariantName("location_2"), "location_2");
}

}  // namespace assets
