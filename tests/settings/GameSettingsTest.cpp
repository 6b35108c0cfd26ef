#include "settings/GameSettings.h"

#include <gmock/gmock.h>

#include "core/util/Settings.h"
#include "settings/GeneralSettings.h"
#include "tests/GameBundles.h"

namespace settings {

using core::Match3Type;

class GameSettingsTest : public testing::Test, protected GameBundles {
protected:
    GameSettingsTest() {
        Write(
            "settings/GameSettings.asset",
            "GameSettings\n  testFunctionality yes\n"
            "  maxMatch3Levels\n    - type Default, level 30\n    - type Event, key ice, level 5\n"
            "  speedUpPrices\n    - 3600 30\n    - 600 10\n    - 0 5\n");
        LoadBundles();
    }
};

TEST_F(GameSettingsTest, TellHowFarALineOfLevelsGoes) {
    auto& settings = core::Settings::Get<GameSettings>();
    EXPECT_EQ(settings.GetMaxMatch3Level(Match3Type::Default, ""), 30);
    EXPECT_EQ(settings.GetMaxMatch3Level(Match3Type::Event, "ice"), 5);
    EXPECT_EQ(settings.GetMaxMatch3Level(Match3Type::Event, "fire"), 0);
    settings.AddMaxMatch3Level(Match3Type::Event, "fire", 7);
    EXPECT_EQ(settings.GetMaxMatch3Level(Match3Type::Event, "fire"), 7);
    EXPECT_EQ(settings.maxMatch3Levels.size(), 2);
}

TEST_F(GameSettingsTest, WaitingCostsByTheTimeThatIsLeft) {
    auto& settings = core::Settings::Get<GameSettings>();
    EXPECT_EQ(settings.GetSpeedUpPrice(4000), 30);
    EXPECT_EQ(settings.GetSpeedUpPrice(900), 10);
    EXPECT_EQ(settings.GetSpeedUpPrice(10), 5);
    settings.speedUpPrices.resize(1);
    EXPECT_EQ(settings.GetSpeedUpPrice(900), 0);
}

TEST_F(GameSettingsTest, TestFunctionsNeverReachPlayers) {
    EXPECT_TRUE(core::Settings::Get<GameSettings>().IsTest());
    core::Settings::Get<GeneralSettings>().environment = core::Environment::Production;
    EXPECT_FALSE(core::Settings::Get<GameSettings>().IsTest());
    core::Settings::Get<GeneralSettings>().serverTestMode = true;
    EXPECT_TRUE(core::Settings::Get<GameSettings>().IsTest());
}

}  // namespace settings
