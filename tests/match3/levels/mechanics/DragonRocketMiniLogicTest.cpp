#include "match3/levels/mechanics/DragonRocketMiniLogic.h"

#include <gtest/gtest.h>

#include "match3/levels/LevelLogic.h"
#include "match3/levels/mechanics/BlacklistModule.h"
#include "tests/MatchBoard.h"

namespace match3 {

struct DragonTargets : testing::Test, MatchBoard {
    // The cell as "column row", or "none".
    std::string Target(std::vector<Slot*> spared = {}) {
        auto* targets = SessionAssistant::Logic()->GetMatch3MiniLogic<DragonRocketMiniLogic>();
        const Slot* slot = targets->GetTarget(std::move(spared));
        return slot ? engine::Format("{0} {1}", slot->x, slot->y) : "none";
    }
};

// Each level has one cell that helps.
TEST_F(DragonTargets, AreWhatTheFirstGoalNeeds) {
    struct Case {
        const char* goals;
        const char* cells;  // of the upper row; the lower ones have fruit alone
        int column;
    };
    const Case cases[]{
        {"Honey 1 Block 1", "o a[ b%", 2},
        {"Honey 1 Block 1", "o a[ b", 1},
        {"l 3", "o l b", 1},
        {"Grass 1", "o l~ b", 1},
        {"SteelPlate 1", "o l b-", 2},
        {"Stone 1", "_@ l b", 0},
        {"OneLevelLock 1", "o= l b", 0},
        {"SoapBubble 1", "o l( b", 1},
        {"BeachBall 1", "o l Oa", 2},
        {"Whale 1", "Wha{hp 0} Whb b", 1},
        {"Compass 1", "Co o b", 0},
        {"Ladybird 1", "o Tr b", 1},
    };
    for (const Case& one : cases) {
        Begin(
            engine::Format("colours o a b l\ngoals {0}\nfield\n  {1}\n  o a b\n  a b o\n  b o o\n",
                           one.goals, one.cells));
        EXPECT_EQ(Target(), engine::Format("{0} 3", one.column)) << one.goals << ": " << one.cells;
    }
}

TEST_F(DragonTargets, AreNeverTwiceTheSame) {
    Begin("colours o a b l\ngoals Block 2\nfield\n  a[ b o b\n  b o a o\n  o b[ b a\n");
    const std::string first = Target();
    Slot& there = first == "0 2" ? SlotAt(0, 2) : SlotAt(1, 0);
    for (int i = 0; i < 20; ++i) {
        EXPECT_NE(Target({&there}), first);
    }
    {
        AimedAt aimed(there);
        EXPECT_TRUE(AimedAt::Anybody(there));
        EXPECT_NE(Target(), first);
    }
    EXPECT_FALSE(AimedAt::Anybody(there));
}

}  // namespace match3
