#include <gmock/gmock.h>

#include "core/util/Settings.h"
#include "game/products/BoosterReward.h"
#include "game/settings/BoostersSettings.h"
#include "game/settings/LevelBoostersSettingsPack.h"
#include "tests/GameBundles.h"

namespace match3 {

class BoosterSettingsTest : public testing::Test, protected GameBundles {
protected:
    BoosterSettingsTest() {
        Write("settings/BoosterSettings.asset",
              "BoostersSettings\n  boosterItems\n"
              "    - type Hammer, minMatch3Level 7, autoReward, price 250 200\n"
              "    - type Glove, minMatch3Level 7, autoReward, price 10\n"
              "    - type Hammer, minMatch3Level 1, price 1\n");
        Write("settings/LevelBoostersSettingsPack.asset",
              "LevelBoostersSettingsPack\n  levelBoosterSettingsList\n"
              "    - key \"\"\n      value\n        - level 1, randomBooster\n"
              "    - key ice\n      value\n        - level 1, boosterType Glove, failsCount 2 4\n"
              "        - level 2, upTo 3, byDefault\n");
        LoadBundles();
    }
};

TEST_F(BoosterSettingsTest, TheFirstItemOfAKindCounts) {
    const game::BoostersSettings& settings = *core::Settings::Find<game::BoostersSettings>();
    EXPECT_EQ(settings.GetBoosterPrice(core::BoosterType::Hammer), 250);
    EXPECT_EQ(settings.GetBoosterPriceSingle(core::BoosterType::Hammer), 83);
    EXPECT_EQ(settings.GetBoosterItem(core::BoosterType::Hammer)->Price(1), 200);
    EXPECT_EQ(settings.GetBoosterItem(core::BoosterType::Hammer)->Price(7), 200);
    EXPECT_EQ(settings.GetBoosterMinMatch3Level(core::BoosterType::Hammer), 7);

    EXPECT_EQ(settings.GetBoosterPrice(core::BoosterType::Bomb), 9999);
    EXPECT_EQ(settings.GetBoosterPriceSingle(core::BoosterType::Bomb), 9999);
    EXPECT_EQ(settings.GetBoosterMinMatch3Level(core::BoosterType::Bomb), 0);

    core::BoosterType unlocked;
    EXPECT_TRUE(settings.IsNewBoosterUnlocked(7, unlocked));
    EXPECT_EQ(unlocked, core::BoosterType::Hammer);
    EXPECT_FALSE(settings.IsNewBoosterUnlocked(1, unlocked));
    EXPECT_EQ(unlocked, core::BoosterType::Lightning);
}

TEST_F(BoosterSettingsTest, ALevelMayTakeTheUsualHelp) {
    const auto& pack = *core::Settings::Find<game::LevelBoostersSettingsPack>();
    EXPECT_EQ(pack.GetElement("ice", 1)->GetBoosterType(), core::BoosterType::Glove);
    EXPECT_EQ(pack.GetElement("ice", 1)->Length(), 2);
    EXPECT_EQ(pack.GetElement("ice", 2), pack.GetElement("", 1));
    EXPECT_EQ(pack.GetElement("ice", 3), pack.GetElement("", 1));
    EXPECT_EQ(pack.GetElement("ice", 4), nullptr);
    EXPECT_EQ(pack.GetElement("fire", 1), nullptr);
    EXPECT_EQ(pack.GetLevelsCount("ice"), 3);

    std::set<core::BoosterType> drawn;
    for (int i = 0; i < 100; ++i) {
        drawn.insert(pack.GetElement("", 1)->GetBoosterType());
    }
    EXPECT_THAT(drawn,
                testing::ElementsAre(core::BoosterType::Lightning, core::BoosterType::TwoBombs,
                                     core::BoosterType::DynamiteAndLightning));
}

TEST(BoosterRewardTest, IsNamedAfterItsKind) {
    game::BoosterReward bombs(core::BoosterType::TwoBombs, 2);
    EXPECT_EQ(bombs.GetUIPrefabName(), "twobombs");
    EXPECT_EQ(bombs.GetUIPrefabNameSpecialOffers(), "booster_twobombs");
    EXPECT_EQ(bombs.GetUIText(), "2");
    EXPECT_EQ(game::BoosterReward(core::BoosterType::Hammer, 1).GetUIText(), "");
    EXPECT_EQ(game::BoosterReward(core::BoosterType::Hammer, 1).GetProduct(),
              std::pair(11, std::string("BoosterHammer")));
    EXPECT_EQ(game::BoosterReward(core::BoosterType::Glove, 1).GetProduct(),
              std::pair(0, std::string()));
}

}  // namespace match3
