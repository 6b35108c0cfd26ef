#include "core/util/Constants.h"
#include "tests/game/PlayedGame.h"

namespace game {

class GameControllerTest : public PlayedGame {};

TEST_F(GameControllerTest, TellsOnceThatTheGameIsReady) {
    int calls = 0;
    auto count = [&] { ++calls; };
    GameController::OnGameReady.Add(&recorder, count);
    EXPECT_EQ(calls, 1);
    Game().SoftReset();
    GameController::OnGameReady.Add(&recorder, count);
    EXPECT_EQ(calls, 1);
    GoTo("VelmScene");
    EXPECT_EQ(calls, 2);
    GoTo("Match3Scene");
    GoTo("VelmScene");
    EXPECT_EQ(calls, 2);
}

TEST_F(GameControllerTest, TellsHowALevelWentBackInThePark) {
    std::vector<bool> told;
    Game().OnMatch3Completed.Add(&recorder, [&](bool won) { told.push_back(won); });
    GoTo("Match3Scene");
    GoTo("VelmScene");
    Progress().WinningStreak = 2;
    GoTo("Match3Scene");
    GoTo("VelmScene");
    EXPECT_THAT(told, testing::ElementsAre(false, true));
}

TEST_F(GameControllerTest, SavesWhenItGoesToTheBackground) {
    Game().AddBooster(match3::BoosterType::Glove, 2);
    Game().SetUserInput(core::Constants::USER_INPUT_NAME, "Ada");
    session->world.SetPaused(true);
    StartAgain(Saved::No);
    EXPECT_EQ(Game().GetBoosterCount(match3::BoosterType::Glove), 2);
    EXPECT_EQ(Game().GetUserInput("name"), "Ada");
}

TEST_F(GameControllerTest, TheSameSaveReadAnewLosesNothing) {
    Game().AddCurrency(3, SoftCurrencyType::Stars);
    Game().SoftReset();
    GoTo("VelmScene");
    EXPECT_EQ(Game().GetStars(), 3);
}

TEST_F(GameControllerTest, CountsWhatIsSpentByDays) {
    Game().TrySpendCoins(10);
    session->world.Step();
    EXPECT_EQ(Progress().devToDev.coinsSpent, 10);
    Wait(24 * 60 * 60);
    EXPECT_EQ(Progress().devToDev.coinsSpent, 0);
}

}  // namespace game
