/*
 * Opens the window for a won level with given rewards and checks what is paid, what is shown and
 * where its buttons lead. Payment and progress happen when the window opens, so the tests can read
 * the purse before any time passes. Further tests cover the goals window that comes before the
 * next level: its labels, and what becomes of chosen boosters.
 */
#include "core/util/Settings.h"
#include "game/Boosters.h"
#include "game/LevelLines.h"
#include "game/Place.h"
#include "game/Purse.h"
#include "levelscreen/windows/UIBoosterUnlockedWindow.h"
#include "levelscreen/windows/UILevelCompleteWindow.h"
#include "levelscreen/windows/UIMatch3TaskWindow.h"
#include "settings/GameSettings.h"
#include "tests/levelscreen/hud/DrawnLevel.h"
#include "ui/windows/UIMainController.h"

namespace levelscreen {

using core::SoftCurrencyType;

class WonLevel : public DrawnLevel {
protected:
    // Returns without waiting. Tests that press a button wait half a second first, while those
    // about payment read the purse right away.
    UILevelCompleteWindow& Win(std::vector<settings::LevelReward> rewards, int bonus = 0) {
        auto& window = *ui::Window<UILevelCompleteWindow>();
        window.SetData(std::move(rewards), bonus, 0, false);
        window.OpenWindow();
        return window;
    }
};

TEST_F(WonLevel, PaysOnceAndBeforeAnythingFlies) {
    int coins = game::Purse::Instance()->GetCoins();
    int stars = game::Purse::Instance()->GetStars();
    int level = game::LevelLines::Instance()->GetMatch3Level();
    UILevelCompleteWindow& window =
        Win({{SoftCurrencyType::Coins, 30}, {SoftCurrencyType::Stars, 1}}, 10);
    // The bonus of 10 is not added, because the rewards already contain coins: 30 are paid, not
    // 40.
    EXPECT_EQ(game::Purse::Instance()->GetCoins(), coins + 30);
    EXPECT_EQ(game::Purse::Instance()->GetStars(), stars + 1);
    EXPECT_EQ(game::LevelLines::Instance()->GetMatch3Level(), level + 1);

    Wait(0.5f);
    window.ButtonContinueAction();
    // A second press must neither pay nor advance the level again, and the numbers must still hold
    // once the flying rewards have landed and the window has closed.
    window.ButtonContinueAction();
    Wait(4);
    EXPECT_FALSE(window.IsWindowVisible());
    EXPECT_EQ(game::Purse::Instance()->GetCoins(), coins + 30);
    EXPECT_EQ(game::LevelLines::Instance()->GetMatch3Level(), level + 1);
}

TEST_F(WonLevel, PaysItsBonusWhereTheLevelHasNoCoins) {
    int coins = game::Purse::Instance()->GetCoins();
    // With just a star among the rewards, the bonus takes the place of the coins, both in the
    // amount shown and in the purse.
    EXPECT_EQ(Win({{SoftCurrencyType::Stars, 1}}, 25).GetCoinsAmount(), 25);
    EXPECT_EQ(game::Purse::Instance()->GetCoins(), coins + 25);
}

TEST_F(WonLevel, DoublesWhatIsShownForAVideo) {
    UILevelCompleteWindow& window = Win({{SoftCurrencyType::Coins, 15}});
    // The argument is a factor on the coins shown: 15 times 2 gives 30.
    window.UpdateCoinReward(2);
    EXPECT_EQ(window.GetCoinsAmount(), 30);
}

// Levels 9 and 10: at 9 there is something new.
TEST_F(WonLevel, TellsOfTheBoosterThatComesWithTheNextLevel) {
    // Winning level 8 moves the player on to 9, where TwoBombs begins. The three boosters are
    // already there when the window opens; the window about them follows after the continue
    // button.
    Game().GetProgress().Match3Level = 8;
    UILevelCompleteWindow& window = Win({{SoftCurrencyType::Coins, 5}});
    EXPECT_EQ(game::Boosters::Instance()->GetBoosterCount(core::BoosterType::TwoBombs), 3);
    Wait(0.5f);
    window.ButtonContinueAction();
    Wait(3);
    EXPECT_TRUE(ui::Window<UIBoosterUnlockedWindow>()->IsSeen());
}

// Whoever tries levels out would find his own progress behind the next one.
TEST_F(WonLevel, LeadsFromATrialToATrial) {
    game::Place::SetLevel({.number = 5, .isTrial = true});
    UILevelCompleteWindow& window = Win({{SoftCurrencyType::Coins, 5}});
    Wait(0.5f);
    window.ButtonNextLevelAction();
    // The next level is counted from the trial's own number, 5 to 6, and it stays a trial.
    EXPECT_EQ(game::Place::Level().number, 6);
    EXPECT_TRUE(game::Place::Level().isTrial);
}

TEST_F(WonLevel, ShowsTheNextLevelsNumberAndGoals) {
    ASSERT_TRUE(UIMatch3TaskWindow::Open({.number = 1}));
    UIMatch3TaskWindow& window = *UIMatch3TaskWindow::Find();
    world.Step();
    EXPECT_EQ(window.LevelNum->text, "Level 1");
    EXPECT_EQ(window.LevelTasksContainer->Children().size(), 2u);

    // A maximum of 5 is shown as four steps, so the label counts one less than the value set here.
    core::Settings::Get<settings::GameSettings>().AddMaxMatch3Level(core::Match3Type::Training,
                                                                    "dogs", 5);
    // Opened while the window is still there, so the old number must be replaced, and the wording
    // depends on the type.
    UIMatch3TaskWindow::Open({.type = core::Match3Type::Training, .key = "dogs", .number = 3});
    EXPECT_EQ(window.LevelNum->text, "Step 3 of 4");
}

TEST_F(WonLevel, ForgetsWhatWasChosenWhenTheLevelIsNotPlayed) {
    game::Boosters::Instance()->AddBooster(core::BoosterType::TwoBombs, 1);
    UIMatch3TaskWindow& window = *UIMatch3TaskWindow::Find();
    for (bool isPlayed : {true, false}) {
        window.OpenWindow();
        window.BuyBoostA();
        // Starting keeps the choice for the level, closing drops it. Both are checked at once,
        // before the window has had time to go.
        isPlayed ? window.StartLevel() : window.CloseWindow();
        EXPECT_EQ(game::Boosters::Instance()->IsBoosterSelected(core::BoosterType::TwoBombs),
                  isPlayed);
        // Clears what the started level kept, so the second pass begins with nothing chosen.
        game::Boosters::Instance()->ClearSelectedBoosters();
        Wait(0.5f);
    }
}

}  // namespace levelscreen
