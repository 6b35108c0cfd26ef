#include <gmock/gmock.h>

#include "assets/bundles/AssetBundlesLoader.h"
#include "audio/AudioDataBase.h"
#include "core/util/Settings.h"
#include "engine/scene/World.h"
#include "game/products/ProductsPack.h"
#include "game/products/ProductsPackStorage.h"
#include "game/settings/BoostersSettings.h"
#include "game/settings/GameUpdatesRewardController.h"
#include "game/settings/LevelBoostersSettingsPack.h"
#include "match3/levels/choice/LevelLoadController.h"
#include "match3/products/Match3PieceSource.h"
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

// Nobody in the park could get it.
TEST_F(SettingsTest, NoPresentHoldsAPieceForABoard) {
    const auto& storage = core::Settings::Get<game::ProductsPackStorage>();
    std::vector<std::string> keys;
    storage.GetPack([&keys](const game::BaseProductsPack& pack) {
        keys.push_back(pack.Key());
        return false;
    });
    EXPECT_GT(keys.size(), 20u);
    for (const std::string& key : keys) {
        auto* present = storage.GetPack<game::ProductsPack>(key);
        for (const game::Product& product :
             present ? present->Products() : std::vector<game::Product>()) {
            EXPECT_EQ(dynamic_cast<match3::Match3PieceSource*>(product.Source()), nullptr) << key;
        }
    }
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
