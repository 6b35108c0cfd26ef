#include <gtest/gtest.h>

#include "match3/goals/CollectLevelLogic.h"
#include "match3/goals/PanelCollectingTask.h"
#include "match3/levels/LevelPanel.h"
#include "tests/MatchBoard.h"

namespace match3 {

class GoalsTest : public testing::Test, protected MatchBoard {
protected:
    void Hit(int x, int y) {
        SlotAt(x, y).ProcessExplode({Interact::Explosion::Fire});
        Settle();
    }
};

// Or the last orange would be missing for ever.
TEST_F(GoalsTest, DontCountWhatHadNowhereToFly) {
    Begin("colours a b l\ngoals a 99\nfield\n  o b a b o\n  b a l a b\n");
    const int orange = ChipAt(0, 1).id;
    auto& goal = CollectLevelLogic::Played()->Make<PanelCollectingTask>(orange, 1);
    Hit(0, 1);
    EXPECT_FALSE(goal.Complete());
    LevelPanel::AddSlotToCollectPanel(orange, 1);
    Hit(4, 1);
    EXPECT_TRUE(goal.CompleteProcces());
}

}  // namespace match3
