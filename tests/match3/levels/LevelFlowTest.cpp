#include <gmock/gmock.h>

#include "core/util/InvokeHelper.h"
#include "match3/goals/CollectLevelLogic.h"
#include "match3/levels/choice/LevelLoadController.h"
#include "tests/MatchBoard.h"
#include "tests/StepUntil.h"

namespace match3 {

// Levels of the game, played by a computer without a window.
class LevelFlow : public testing::Test, protected MatchBoard {
protected:
    LevelFlow() {
        game::Place::SetLevel({.number = 1});
        LevelLoadController::_levelsBalance.reset();
        SessionAssistant::Main().Object().Add<LevelLoadController>();
        world.Step();
    }

    static CollectLevelLogic& Logic() {
        return static_cast<CollectLevelLogic&>(*SessionAssistant::Logic());
    }
    static std::string Level() { return FieldAssistant::Main().fieldData.LevelId; }

    // Whatever the board offers, until the level ends.
    void Play() {
        int calm = 0;
        while (SessionAssistant::MovesCount() > 0 && !Logic().IsFinished()) {
            world.Step();
            calm = SessionAssistant::CanIFinish() ? calm + 1 : 0;
            if (calm < 30 || Logic().IsFinished()) {
                continue;
            }
            std::vector<Move> moves = SessionAssistant::FindMoves();
            if (!moves.empty()) {
                const Move& move = engine::Random::Rules().Pick(moves);
                AnimationAssistant::Main().SwapChipTo(
                    ChipAt(move.fromX, move.fromY),
                    move.toX > move.fromX ? Side::Right : Side::Top);
            }
        }
    }
};

TEST_F(LevelFlow, GoesOnAfterAWin) {
    EXPECT_EQ(Level(), "st001");
    EXPECT_EQ(SessionAssistant::MovesCount(), 20);
    for (const auto& goal : Logic().TaskList()) {
        goal->SetNeed(3);
    }
    Play();
    ASSERT_TRUE(Logic().IsFinished());
    const int movesLeft = SessionAssistant::MovesCount();
    EXPECT_GT(movesLeft, 10);
    int coins = 0;
    ASSERT_TRUE(StepUntil([&] {
        coins = std::max(coins, Logic().IsFinished() ? Logic().Rewards().at(0).count : 0);
        return !Logic().IsFinished();
    })) << SessionAssistant::DescribeBusy();
    EXPECT_GE(coins, 20 + movesLeft) << "each move became a bomb, and each bomb a coin";
    EXPECT_EQ(Level(), "st002");
    EXPECT_EQ(SessionAssistant::MovesCount(), 22);
    EXPECT_EQ(SessionAssistant::DescribeBusy(), "");
}

TEST_F(LevelFlow, BeginsAgainAfterALoss) {
    for (const auto& goal : Logic().TaskList()) {
        goal->SetNeed(1000);
    }
    Play();
    ASSERT_TRUE(StepUntil([] { return Logic().FailsCount() == 1; }));
    ASSERT_TRUE(StepUntil([] { return Logic().FailsCount() == 0; }));
    EXPECT_EQ(Level(), "st001");
    EXPECT_EQ(SessionAssistant::MovesCount(), 20);
    EXPECT_EQ(Logic().TaskList().at(0)->Need(), 20);
}

TEST_F(LevelFlow, LastMoveMayStillWin) {
    Logic().TaskList().at(0)->SetNeed(0);
    Logic().TaskList().at(1)->SetNeed(1);
    SessionAssistant::SetMovesCount(0);
    world.Steps(20);
    Logic().Collect({.id = 1, .bornPos = {0, -3}, .prefabName = "SimpleChipCollectEffect_1"});
    EXPECT_TRUE(Logic().TaskList().at(1)->Complete()) << "it takes no more";
    EXPECT_FALSE(Logic().IsComplete()) << "but the apple still flies";
    EXPECT_FALSE(Logic().Collect({.id = 1}));
    ASSERT_TRUE(StepUntil([] { return Logic().IsFinished(); }));
    EXPECT_EQ(Logic().FailsCount(), 0);
}

// Every level that is listed can be opened and has something to do.
TEST_F(LevelFlow, LeadsThroughAllLevels) {
    const settings::LevelBalanceGroup* line = LevelLoadController::CurrLevelBalanceGroup();
    ASSERT_TRUE(line);
    for (int level = 1; level <= static_cast<int>(line->levels.size()); ++level) {
        SCOPED_TRACE(level);
        ASSERT_TRUE(LevelLoadController::LoadLevel(level));
        ASSERT_TRUE(LevelLoadController::CurrLevelBalance());
        EXPECT_FALSE(Logic().TaskList().empty());
        EXPECT_EQ(LevelLoadController::GetLevelTasks(level).size(),
                  Logic().GetMainTaskList().size());
        Settle();
        EXPECT_EQ(SessionAssistant::DescribeBusy(), "");
        // Now and then a board begins without a move; then its fruit is mixed.
        EXPECT_TRUE(StepUntil([] { return !SessionAssistant::FindMoves().empty(); }));
    }
}

}  // namespace match3
