#include <gmock/gmock.h>

#include "assets/bundles/AssetBundlesLoader.h"
#include "audio/AudioDataBase.h"
#include "core/util/Settings.h"
#include "engine/scene/World.h"
#include "game/products/ProductsPack.h"
#include "game/settings/BoostersSettings.h"
#include "game/settings/GameUpdatesRewardController.h"
#include "game/settings/LevelBoostersSettingsPack.h"
#include "match3/levels/choice/LevelLoadController.h"
#include "settings/CurrencySettings.h"
#include "settings/GameSettings.h"

namespace flow {

// What one settings file of the game says of others must be true.
class SettingsTest : public testing::Test {
protected:
    SettingsTest() { assets::AssetBundlesLoader::LoadShippedBundles(); }

    engine::World world;
};

TEST_F(SettingsTest, EveryCurrencyHasItsPictureAndEveryNameItsSound) {
    for (const auto& currency : core::Settings::Find<settings::CurrencySettings>()->Currencys()) {
        const bool isCounted = !currency.sprite.empty();
        EXPECT_EQ(engine::Pictures::Find(currency.sprite) != nullptr, isCounted) << currency.sprite;
    }
    for (const assets::AssetBundleAudioClip& clip :
         engine::Assets::Get<audio::AudioDataBase>("UiAudioContainer")->assetDatas) {
        EXPECT_NE(clip.GetSource(), nullptr) << clip.name;
    }
}

TEST_F(SettingsTest, RewardsOfTheGameSettingsAreWhatTheirGiversKnow) {
    EXPECT_NE(game::GameUpdatesRewardController::Find(), nullptr);
    EXPECT_NE(dynamic_cast<game::ProductsPack*>(
                  core::Settings::Get<settings::GameSettings>().korvaneIdReward.Get()),
              nullptr);
}

TEST_F(SettingsTest, EveryLevelHasItsHelpAndEveryHelpItsPrice) {
    const auto& help = *core::Settings::Find<game::LevelBoostersSettingsPack>();
    const auto& boosters = *core::Settings::Find<game::BoostersSettings>();
    const auto* line =
        match3::LevelLoadController::GetBalanceGroupByTypeAndKey(core::Match3Type::Default, "");
    // Who has won them all stands behind the last one.
    for (int level = 1; level <= std::ssize(line->levels) + 1; ++level) {
        const auto* element = help.GetElement("", level);
        ASSERT_NE(element, nullptr)
            << "LevelBoostersSettingsPack.asset needs a line for level " << level;
        EXPECT_LT(boosters.GetBoosterPrice(element->GetBoosterType()), 1000) << level;
    }
}

}  // namespace flow
