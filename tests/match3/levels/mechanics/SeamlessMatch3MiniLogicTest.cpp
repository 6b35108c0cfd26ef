#include "match3/levels/mechanics/SeamlessMatch3MiniLogic.h"

#include <gtest/gtest.h>

#include "match3/goals/CollectLevelLogic.h"
#include "match3/levels/chipsets/ChipSet.h"
#include "match3/levels/choice/LevelLoadController.h"
#include "match3/pieces/LiquidBottle.h"
#include "tests/MatchBoard.h"

namespace match3 {

class Seamless : public testing::Test, protected MatchBoard {
protected:
    void Play(const std::string& level, const settings::LevelBalance& balance) {
        data = ReadLevelText(engine::ParseOutline(level, "the test's level"));
        LevelLoadController::LoadLevel(data, balance);
        Settle();
    }
    static void Hit(int x, int y) { FieldAssistant::Main().GetSlot(x, y)->ProcessExplode({}); }
    static float JuiceIn(int x, int y) {
        return FieldAssistant::Main()
            .GetChip(x, y)
            ->Object()
            .Need<LiquidBottle>()
            .FillingProgressLimit();
    }
};

constexpr const char* TwoMeadows =
    "colours a b l\ngoals o 2\nuntil o 1\n"
    "field\n  o o a b\n  a b l a\n  b a a l\n"
    "part\n  field\n    Jo o a b\n    a b l a\n    b o b l\n";

// What the machines of later parts would like goes to them only when they have come.
TEST_F(Seamless, MachinesAskForFruitOnceTheirPartIsPlayed) {
    Play(TwoMeadows, {.steps = 20});
    SessionAssistant::SetMovesCount(19);  // before its first move it could be won
    Hit(0, 2);
    Hit(1, 2);
    Settle();
    const auto* level = CollectLevelLogic::Played();
    EXPECT_EQ(level->GetTask(0)->Collected(), 2);
    ASSERT_TRUE(FieldAssistant::Main().GetChip(0, 2));
    EXPECT_EQ(JuiceIn(0, 2), 0);
    Hit(1, 2);
    Settle();
    EXPECT_EQ(JuiceIn(0, 2), 1);
}

// Otherwise a part that ends with the last move would bring new ones, and one against the clock
// none.
TEST_F(Seamless, KeepsMovesAndRewardsOfItsFirstPart) {
    for (const settings::LevelBalance& balance :
         {settings::LevelBalance{.coins = 7, .steps = 1}, {.coins = 7, .time = 100}}) {
        Play(TwoMeadows, balance);
        LevelLogic& level = *SessionAssistant::Logic();
        const bool timed = level.IsTimerSession();
        const std::size_t rewards = level.Rewards().size();
        SessionAssistant::SetMovesCount(level.MovesCount() - 1);
        Hit(0, 2);
        world.Steps(10 * engine::Time::StepsPerSecond);
        EXPECT_EQ(FieldAssistant::Main().fieldData.nextLevelSettings.goalsInform.size(), 0u);
        EXPECT_EQ(level.IsTimerSession(), timed);
        EXPECT_EQ(level.Rewards().size(), rewards);
        EXPECT_EQ(level.FailsCount(), timed ? 0 : 1);
    }
}

// Who reaches the next part in the last moment has its full time, and can play.
TEST_F(Seamless, GoesOnWhenTheClockRunsOutOnTheWayToTheNextPart) {
    Play(TwoMeadows, {.time = 100});
    LevelLogic& level = *SessionAssistant::Logic();
    SessionAssistant::SetMovesCount(level.MovesCount() - 1);
    world.Steps(5);
    SessionAssistant::SetTimeLeft(0.05f);
    Hit(0, 2);
    world.Steps(10 * engine::Time::StepsPerSecond);
    EXPECT_GT(level.TimeLeft(), 80);
    EXPECT_EQ(level.FailsCount(), 0);
    EXPECT_EQ(SessionAssistant::inputLock, 0) << SessionAssistant::DescribeBusy();
}

// Weights decide which part follows, and a level may go round for ever.
TEST_F(Seamless, DrawsWhatFollowsByWeight) {
    data =
        ReadLevelText(engine::ParseOutline("colours a b l\ngoals a 99\nfield\n  Pan/3 a/3 b/3 l/3\n"
                                           "part\n  field\n    a/3\npart\n  field\n    b/3\n",
                                           "the test's level"));
    std::vector<NextLevel>& next = data.nextLevelSettings.nextLevels;
    next.push_back(next[0]);
    next[0]._weight = 0;
    next[1].value[0].lines[0].cells[0].ice = 2;
    LevelLoadController::LoadLevel(data, {.steps = 20});
    Settle();
    SessionAssistant::Logic()->GetMatch3MiniLogic<SeamlessMatch3MiniLogic>()->MoveField(5);
    Settle();
    EXPECT_EQ(field.Scrolled(), 2) << "there are no more columns";
    EXPECT_EQ(field.GetCell(2, 0).ice, 2);
    EXPECT_EQ(field.GetCell(3, 0).fruit, 2);
    EXPECT_EQ(field.allSlots.size(), 4u);
}

// Jugs and fireworks would fill a part that has nothing for them.
TEST_F(Seamless, LeavesBehindWhatFellInAnEarlierPart) {
    constexpr int Jug = static_cast<int>(ChipType::Strawberry);
    constexpr int Firework = static_cast<int>(GsChipType::Firework);
    Play(
        "colours a b l\ngoals o 9\nuntil o 1\n"
        "jam\n  chance 1\n  max 9\n  total 9\n"
        "cornSettings\n  chance 1\n  max 9\n"
        "field\n  o o a b\n  a b l a\n  b a a l\n"
        "part\n  field\n    b o a b\n    a b l a\n    b o b l\n",
        {.steps = 20});
    EXPECT_TRUE(ChipSet::HasChip(Jug) && ChipSet::HasChip(Firework));
    Hit(0, 2);
    Settle();
    EXPECT_EQ(CollectLevelLogic::Played()->GetTask(0)->Collected(), 1);
    EXPECT_FALSE(ChipSet::HasChip(Jug) || ChipSet::HasChip(Firework));
}

}  // namespace match3
