#include <gmock/gmock.h>

#include "game/settings/ResourceManager.h"
#include "match3/boosters/BoostersSettings.h"
#include "match3/boosters/LevelBoostersSettingsPack.h"
#include "startup/assets/AssetBundlesHelper.h"
#include "startup/audio/AudioDataBase.h"

namespace startup {

// What one settings file of the game says of others must be true.
class SettingsTest : public testing::Test {
protected:
    SettingsTest() { AssetBundlesLoader::LoadShippedBundles(); }
    ~SettingsTest() override {
        engine::Assets::UnloadAll();
        engine::Content::Close();
    }

    engine::World world;
};

TEST_F(SettingsTest, EveryCurrencyHasItsPictureAndEveryNameItsSound) {
    for (const auto& currency : game::ResourceManager::GetCurrencySettings()->Currencys()) {
        EXPECT_NE(engine::Pictures::Find(currency.sprite), nullptr) << currency.sprite;
    }
    for (const AssetBundleAudioClip& clip :
         engine::Assets::Get<AudioDataBase>("UiAudioContainer")->assetDatas) {
        EXPECT_NE(clip.GetSource(), nullptr) << clip.name;
    }
}

TEST_F(SettingsTest, EveryLevelHasItsHelpAndEveryHelpItsPrice) {
    const auto& help =
        *AssetBundlesHelper::GetLevelBoosterSettingsPack("", "LevelBoostersSettingsPack");
    const auto& boosters = *AssetBundlesHelper::GetBoosterSettings("", "BoosterSettings");
    int levels =
        game::ResourceManager::GetGameSettings().GetMaxMatch3Level(match3::Match3Type::Default, "");
    EXPECT_GT(levels, 0);
    for (int level = 1; level <= levels; ++level) {
        const auto* element = help.GetElement("", level);
        ASSERT_NE(element, nullptr) << level;
        EXPECT_LT(boosters.GetBoosterPrice(element->GetBoosterType()), 1000) << level;
    }
}

}  // namespace startup
