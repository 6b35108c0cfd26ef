#include <gmock/gmock.h>

#include "game/settings/ResourceManager.h"
#include "match3/boosters/BoostersSettings.h"
#include "match3/boosters/LevelBoostersSettingsPack.h"
#include "match3/levels/LevelLoadController.h"
#include "startup/assets/AssetBundlesHelper.h"
#include "startup/audio/AudioDataBase.h"

namespace startup {

// What one settings file of the game says of others must be true.
class SettingsTest : public testing::Test {
protected:
    SettingsTest() { AssetBundlesLoader::LoadShippedBundles(); }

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
    const auto* line =
        match3::LevelLoadController::GetBalanceGroupByTypeAndKey(match3::Match3Type::Default, "");
    // Who has won them all stands behind the last one.
    for (int level = 1; level <= std::ssize(line->levels) + 1; ++level) {
        const auto* element = help.GetElement("", level);
        ASSERT_NE(element, nullptr)
            << "LevelBoostersSettingsPack.asset needs a line for level " << level;
        EXPECT_LT(boosters.GetBoosterPrice(element->GetBoosterType()), 1000) << level;
    }
}

}  // namespace startup
