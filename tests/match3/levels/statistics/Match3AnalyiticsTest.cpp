#include "match3/levels/statistics/Match3AnalyiticsController.h"

#include <gmock/gmock.h>

#include "analytics/AnalyticsController.h"
#include "tests/levelscreen/hud/DrawnLevel.h"

namespace match3 {

class LevelRecorder : public engine::Referable, public analytics::ILevelHandler {
public:
    std::vector<analytics::DTOLevel> ended;
    void ProgressionEndLevel(const analytics::DTOLevel& level) override { ended.push_back(level); }
};

class Match3AnalyiticsTest : public levelscreen::DrawnLevel {
protected:
    Match3AnalyiticsTest() { analytics::AnalyticsController::AddHandler(&recorder); }

    static Match3AnalyiticsController& Statistics() {
        return *Match3AnalyiticsController::Instance();
    }
    LevelRecorder recorder;
};

TEST_F(Match3AnalyiticsTest, TellHowEachLevelWentAndBeginTheNextAnew) {
    using enum core::BoosterType;
    EventManager::Notify(&IMovesHandler::StartLevel, 30);
    Statistics().StartMatch3();
    EventManager::Notify(&IMovesHandler::MovesChanged, 30, 28);
    EventManager::Notify(&IMovesHandler::BuyMovesDeal, 90, 5, "");
    EventManager::Notify(&IBoosterHandler::UseBooster, Hammer, 1, nullptr);
    EventManager::Notify(&IUnlimitedBoosterHandler::UseUnlimitedBooster, Lightning, 600.f);
    Match3AnalyiticsController::WinMatch3(
        {{core::SoftCurrencyType::Coins, 20}, {core::SoftCurrencyType::Coins, 5}});
    EventManager::Notify(&IMovesHandler::StartLevel, 20);
    Statistics().StartMatch3();
    engine::Clock::UseVirtual(1809900000);  // the player puts the clock back
    Match3AnalyiticsController::EndMatch3(Match3AnalyiticsController::End::Left);

    ASSERT_EQ(recorder.ended.size(), 2u);
    const analytics::DTOLevel& won = recorder.ended[0];
    std::vector<int> steps;
    for (const analytics::MoveStats& stats : won.movesStats) {
        steps.push_back(stats.step);
    }
    EXPECT_EQ(steps, std::vector({8, 15, 22, 30}));
    EXPECT_EQ(won.GetLevelCompletedType(), 1);
    EXPECT_EQ(won.movesSpent, 2);
    EXPECT_EQ(won.movesAdded, 5);
    EXPECT_EQ(won.coinsSpent, 90);
    EXPECT_EQ(won.BoostUsage(Hammer), 1);
    EXPECT_EQ(won.BoostUsage(Lightning), 1);
    EXPECT_EQ(won.boosterUnlimitedUsed.at(Lightning), 600);
    EXPECT_EQ(won.currencyReceived, (std::map<int, int>{{1, 25}}));

    const analytics::DTOLevel& left = recorder.ended[1];
    EXPECT_EQ(left.GetLevelCompletedType(), 4);
    EXPECT_EQ(left.movesTotal, 20);
    EXPECT_EQ(left.duration, 0);
    EXPECT_EQ(left.movesSpent + left.movesAdded + left.coinsSpent + left.BoostUsage(Hammer), 0);

    EventManager::Notify(&IMovesHandler::BuyMovesDeal, 90, 5, "");
    game::GameController::Instance()->OnSoftReset();  // another save, another player
    EXPECT_EQ(Statistics().trackData.coinsSpent, 0);
}

}  // namespace match3
