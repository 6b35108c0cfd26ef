#include "assets/AssetBundleObject.h"

#include <gmock/gmock.h>

#include "assets/AssetBundleComponent.h"
#include "assets/spare/AssetBundleObjectGetComponent.h"
#include "assets/spare/SpriteAssetDataBase.h"
#include "audio/AudioDataBase.h"
#include "engine/sound/AudioSource.h"
#include "tests/GameBundles.h"

namespace assets {

class AssetBundleObjectTest : public testing::Test, protected GameBundles {
protected:
    AssetBundleObjectTest() {
        Write("park/parts/Duck.scene", "duck: AudioSource quack\n");
        Write("park/Animals.asset",
              "GameObjectDataBase\n  assetDatas\n    - duck park parts/Duck\n"
              "    - cow park parts/Cow\n    - Hut \"\" Hut\n");
        Write("shared/AssetReferences/Hut.asset", "AssetReferenceSO\n  asset parts/Duck\n");
        Write("park/Fruit.asset", "SpriteAssetData\n  atlass fruit\n  m_Sprites red/apple pear\n");
        Write("park/Things.asset", "SpriteAssetDataBase\n  spriteAssetDatas Fruit\n");
    }
};

TEST_F(AssetBundleObjectTest, FindsItsAssetOnceTheBundleIsThere) {
    engine::Content::Open(folder.path);
    AssetBundleGameObject duck;
    duck.bundleName = "park";
    duck.bundlePath = "parts/Duck";
    EXPECT_EQ(duck.GetSource(), nullptr);
    AssetBundlesLoader& loader = LoadBundles();
    engine::Template* found = duck.GetSource();
    ASSERT_NE(found, nullptr);
    duck.GetSourceAsync([found](engine::Template* given) { EXPECT_EQ(given, found); });

    loader.UnloadAssetBundle("park", AssetBundlesLoader::Taken::Stay);
    EXPECT_EQ(duck.GetSource(), found);
    LoadBundles();
    loader.UnloadAssetBundle("park", AssetBundlesLoader::Taken::Go);
    EXPECT_EQ(duck.GetSource(), nullptr);
    LoadBundles();
    EXPECT_NE(duck.GetSource(), nullptr);
}

TEST_F(AssetBundleObjectTest, ADatabaseKnowsThemByName) {
    LoadBundles();
    auto* animals = engine::Assets::Get<GameObjectDataBase>("Animals");
    engine::Template* duck = animals->GetAsset("duck");
    ASSERT_NE(duck, nullptr);
    EXPECT_EQ(animals->GetAsset("Hut"), duck);
    EXPECT_EQ(animals->GetAsset("cow"), nullptr);
    EXPECT_EQ(animals->GetAsset("Duck"), nullptr);

    AssetBundleComponent<engine::AudioSource> quack;
    static_cast<AssetPlace&>(quack) = animals->assetDatas[0];
    EXPECT_EQ(quack.GetSource()->clip, "quack");
    AssetBundleComponent<engine::AudioSource> nothing;
    EXPECT_EQ(nothing.GetSource(), nullptr);
}

TEST_F(AssetBundleObjectTest, PicturesAreFoundInTheirAtlas) {
    LoadBundles();
    auto* things = engine::Assets::Get<SpriteAssetDataBase>("Things");
    EXPECT_EQ(things->FindSprite("apple"), "red/apple");
    EXPECT_EQ(things->FindSprite("pear", "fruit"), "pear");
    EXPECT_EQ(things->FindSprite("pear", "other"), "");
    EXPECT_EQ(things->FindSprite("plum"), "");
}

}  // namespace assets
