#include "core/util/Constants.h"
#include "game/Boosters.h"
#include "game/GameSteps.h"
#include "game/Purse.h"
#include "game/products/PendingGrant.h"
#include "game/save/ProgressData.h"
#include "tests/LoggedText.h"
#include "tests/game/PlayedGame.h"

namespace game {

class GameControllerTest : public PlayedGame {};

TEST_F(GameControllerTest, TellsOnceThatTheGameIsReady) {
    int calls = 0;
    auto count = [&] { ++calls; };
    GameController::OnGameReady.Add(&recorder, count);
    EXPECT_EQ(calls, 1);
    Game().SoftReset(Start::NewSave);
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
    Boosters::Instance()->AddBooster(core::BoosterType::Glove, 2);
    Game().SetUserInput(core::Constants::USER_INPUT_NAME, "Ada");
    session->world.SetPaused(true);
    StartAgain(Saved::No);
    EXPECT_EQ(Boosters::Instance()->GetBoosterCount(core::BoosterType::Glove), 2);
    EXPECT_EQ(Game().GetUserInput("name"), "Ada");
}

TEST_F(GameControllerTest, TheSameSaveReadAnewLosesNothing) {
    Purse::Instance()->AddCurrency(3, core::SoftCurrencyType::Stars);
    Game().SoftReset(Start::NewSave);
    GoTo("VelmScene");
    EXPECT_EQ(Purse::Instance()->GetStars(), 3);
}

TEST_F(GameControllerTest, AFaultOfOneFeatureCostsNeitherTheStartNorTheSave) {
    const StartStep broken(GameStart::CreateTraining,
                           [](game::Start) { throw std::runtime_error("no dogs"); });
    LoggedText log;
    StartAgain(Saved::Yes);
    EXPECT_THAT(log.text, testing::HasSubstr("no dogs"));
    ASSERT_TRUE(GameController::GameStarted());

    // Its event is over: nobody has that currency any more.
    Write("products/Snow", "CurrencySource\n  m_CurrencyType NewYear2017\n");
    PendingGrant::Add(Product(5, engine::Assets::Get<ProductSource>("products/Snow")), 8);
    Purse::Instance()->AddRewardCoins(70);
    const int coins = Purse::Instance()->GetCoins();
    StartAgain(Saved::No);
    EXPECT_EQ(Purse::Instance()->GetCoins(), coins);
}

// The player may have chosen the save of another device while a reward was on its way.
TEST_F(GameControllerTest, AnotherSaveIsNotPaidWhatBelongsToThisOne) {
    auto* coins = engine::Assets::Get<ProductSource>("products/Coins");
    auto grant = PendingGrant::Add(Product(50, coins), 8);
    DeviceSaves().SaveUserProgress(SaveUserData::MakeNew());
    Game().SoftReset(Start::NewSave);
    GoTo("VelmScene");
    const int before = Purse::Instance()->GetCoins();
    grant->Settle();
    PendingGrant::SettleAll();
    EXPECT_EQ(Purse::Instance()->GetCoins(), before);
    EXPECT_EQ(recorder.Texts().size(), 1);
}

TEST_F(GameControllerTest, CountsWhatIsSpentByDays) {
    Purse::Instance()->TrySpendCoins(10);
    session->world.Step();
    EXPECT_EQ(Progress().devToDev.coinsSpent, 10);
    Wait(engine::Clock::Day);
    EXPECT_EQ(Progress().devToDev.coinsSpent, 0);
}

}  // namespace game
