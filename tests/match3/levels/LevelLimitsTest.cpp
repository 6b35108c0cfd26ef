#include <gmock/gmock.h>

#include "core/types/SoftCurrencyType.h"
#include "match3/goals/CollectLevelLogic.h"
#include "match3/goals/TargetHiddenTask.h"
#include "match3/levels/LevelPanel.h"
#include "match3/levels/choice/LevelLoadController.h"
#include "match3/powerups/Bomb.h"
#include "match3/tasks/CoreTaskLogic.h"
#include "tests/MatchBoard.h"

namespace match3 {

using core::SoftCurrencyType;

class LevelRules : public testing::Test, protected MatchBoard {
protected:
    static constexpr const char* Board =
        "colours o a b l g p\ngoal1 0 99\nfield\n"
        "  ? ? ? ? ? ? ?\n  ? ? ? ? ? ? ?\n  ? ? ? ? ? ? ?\n  ? ? ? ? ? ? ?\n  ? ? ? ? ? ? ?\n";

    CollectLevelLogic& Begin(const settings::LevelBalance& balance,
                             const std::string& level = Board) {
        LevelLoadController::LoadLevel(
            ReadLevelText(engine::ParseOutline(level, "the test's board")), balance);
        world.Step();
        return Logic();
    }
    static CollectLevelLogic& Logic() {
        return static_cast<CollectLevelLogic&>(*SessionAssistant::Logic());
    }
    static std::string RewardsOf(LevelLogic& logic) {
        std::string text;
        for (const settings::LevelReward& reward : logic.Rewards()) {
            text += reward.type == SoftCurrencyType::Stars ? "stars " : "coins ";
            text += std::to_string(reward.count) + " ";
        }
        return text;
    }
};

TEST_F(LevelRules, GiveWhatTheListSays) {
    const settings::LevelReward stars{SoftCurrencyType::Stars, 3},
        coins{SoftCurrencyType::Coins, 10};
    struct Case {
        settings::LevelBalance balance;
        std::string rewards;
    };
    for (const Case& one : {
             Case{{.coins = 25, .steps = 9, .levelRewards = {stars, coins}}, "stars 3 coins 25 "},
             Case{{.coins = 25, .steps = 9, .levelRewards = {coins, stars, coins}},
                  "coins 10 stars 3 coins 25 "},
             Case{{.coins = 25, .steps = 9, .levelRewards = {stars}}, "stars 3 coins 25 "},
             Case{{.coins = 40, .steps = 9}, "coins 40 stars 1 "},
             Case{{.steps = 9}, "stars 1 "},
             Case{{.steps = 9, .withoutReward = true}, ""},
         }) {
        EXPECT_EQ(RewardsOf(Begin(one.balance)), one.rewards);
    }
    EXPECT_EQ(SessionAssistant::MovesCount(), 9);
    EXPECT_EQ(Begin({}).MovesCount(), 50) << "a level without any limit";
}

TEST_F(LevelRules, LetTheClockRunFromTheFirstMoveOn) {
    CollectLevelLogic& logic = Begin({.time = 3});
    EXPECT_TRUE(logic.IsTimerSession());
    EXPECT_TRUE(LevelPanel::IsTimed());
    world.Steps(120);
    EXPECT_FLOAT_EQ(logic.TimeLeft(), 3);
    SessionAssistant::SetMovesCount(SessionAssistant::MovesCount() - 1);
    world.Steps(62);
    EXPECT_NEAR(logic.TimeLeft(), 2, 0.11);
    world.Steps(300);
    EXPECT_EQ(logic.FailsCount(), 1);
    EXPECT_FALSE(SessionAssistant::IsPlaying());

    ExtraBundle bundle;
    bundle.TimeAdd = 15;
    bundle.BombsCount = 2;
    EXPECT_TRUE(logic.ApplyGoods(bundle));
    EXPECT_TRUE(SessionAssistant::IsPlaying());
    EXPECT_EQ(field.GetCachedItems<Bomb>().size(), 2u);
    world.Steps(62);
    EXPECT_NEAR(logic.TimeLeft(), 14, 0.11);
    logic.ApplyGoods(ExtraMoves(5));
    EXPECT_GT(logic.MovesCount(), 1'000'000) << "moves without end stay without end";
}

TEST_F(LevelRules, GoOnWithExtraMovesOnlyWhereTheyHadRunOut) {
    CollectLevelLogic& logic = Begin({.steps = 3});
    logic.ApplyGoods(ExtraMoves(5));
    EXPECT_EQ(logic.MovesCount(), 8);
    SessionAssistant::SetMovesCount(0);
    world.Steps(60);
    EXPECT_EQ(logic.FailsCount(), 1);
    EXPECT_FALSE(SessionAssistant::IsPlaying());
    logic.ApplyGoods(ExtraMoves(5));
    EXPECT_TRUE(SessionAssistant::IsPlaying());
    EXPECT_EQ(SessionAssistant::inputLock, 0);
    world.Steps(120);
    EXPECT_EQ(logic.FailsCount(), 1);
    SessionAssistant::SetMovesCount(0);
    world.Steps(60);
    EXPECT_EQ(logic.FailsCount(), 2);
}

// --- energy

TEST_F(LevelRules, GiveARainbowForAFullBottle) {
    CollectLevelLogic& logic = Begin({.steps = 9});
    EnergyBottle& bottle = *logic.Bottle();
    EXPECT_EQ(bottle.MaxLiquid(), 20);
    bottle.AddLiquid(30);
    world.Steps(60);
    EXPECT_NEAR(bottle.Liquid(), 7, 0.2);
    EXPECT_NEAR(LevelPanel::Energy(), 7 / 20.f, 0.01);
    EXPECT_EQ(SessionAssistant::DescribeBusy(), "processing 1: bottle 1");
    world.Steps(115);
    bottle.AddLiquid(5);  // lost: it is full
    Settle();
    EXPECT_EQ(bottle.Liquid(), 0);
    EXPECT_EQ(std::ranges::count(field.allChips, Chip::PowerupType::Rainbow, &Chip::powerup), 1);
    EXPECT_EQ(field.allChips.size(), 35u);
}

TEST_F(LevelRules, KeepWhatFlowsInWhileTheBottleRunsEmpty) {
    EnergyBottle& bottle = *Begin({.steps = 9}).Bottle();
    bottle.AddLiquid(10);
    world.Steps(100);
    bottle.ResetBottle();
    bottle.AddLiquid(3);
    world.Steps(100);
    EXPECT_FLOAT_EQ(bottle.Liquid(), 3);
}

class ChainRecorder : public CoreTaskLogic {
public:
    ChainRecorder() { EventManager::AddHandler(this); }
    void ExplosiveChainEnd(engine::Vec3, int length) override { lengths.push_back(length); }

    std::vector<int> lengths;
};

TEST_F(LevelRules, CountBombsOfOneMoveAsAChain) {
    CollectLevelLogic& logic = Begin({.steps = 9});
    ChainRecorder chains;
    auto explode = [&](int bombs) {
        for (int i = 0; i < bombs; ++i) {
            logic.CollectEnergy(2, *field.GetNewBombByRadius(engine::Vec3(), 0));
        }
    };
    explode(1);
    world.Steps(30);
    EXPECT_TRUE(chains.lengths.empty());
    SessionAssistant::SetMovesCount(8);
    explode(7);
    world.Steps(30);
    EXPECT_THAT(chains.lengths, testing::ElementsAre(5)) << "5 at most";
}

// --- goals

TEST_F(LevelRules, HandWhatIsCollectedToTheRightGoal) {
    CollectLevelLogic& logic = Begin({.steps = 9},
                                     "colours o a b\ngoal1 2 7\ngoal2 0 5\ngoalPriority\n"
                                     "  goals\n    values 0 2\nfield\n  o a b o\n  a b o a\n");
    std::vector<int> ids;
    for (const auto& goal : logic.TaskList()) {
        ids.push_back(goal->TargetId);
    }
    EXPECT_THAT(ids, testing::ElementsAre(0, 2));
    EXPECT_EQ(LevelPanel::FindGoal(2)->need, 7);
    EXPECT_TRUE(logic.CollectionItem(2));
    EXPECT_FALSE(logic.CollectionItem(1));

    // A piece's own goal comes before the others as long as the piece is there.
    auto& own = logic.Make<TargetHiddenTask>(1, 2);
    EXPECT_FALSE(logic.Collect({.id = 1})) << "nothing has taken its place yet";
    own.target = &field.Object();
    EXPECT_TRUE(logic.Collect({.id = 1, .simple = true}));
    EXPECT_EQ(own.Collected(), 1) << "what is simple doesn't fly";
    EXPECT_FALSE(logic.CollectionItem(1)) << "the player doesn't see it among the goals";

    FieldData coins;
    coins.lines.resize(1);
    coins.lines[0].cells.resize(3);
    coins.lines[0][0].oldMud = "DOUBLE_DIAMONDS";
    coins.lines[0][0].coins = 3;
    coins.lines[0][1].oldMud = "DIAMONDS";
    EXPECT_EQ(LevelTasks::CountCoins(coins), 6);
}

}  // namespace match3
