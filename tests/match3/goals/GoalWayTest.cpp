#include "match3/goals/GoalWay.h"

#include <gtest/gtest.h>

#include "tests/MatchBoard.h"

namespace match3 {

class GoalWays : public testing::Test, protected MatchBoard {
protected:
    void Hit(int x, int y) {
        SlotAt(x, y).ProcessExplode({Interact::Explosion::Fire});
        Settle();
    }
    static float Made(ChipType goal) { return GoalWay::Made(static_cast<int>(goal)); }
};

TEST_F(GoalWays, TellHowFarAPantherHasWalked) {
    Begin(
        "colours o a b l\ngoals Panther 1\nfield\n"
        "  a b a b l\n  Pan/3 o/3 a/3 b/3 o/5\n  b a b a l\n");
    EXPECT_EQ(Made(ChipType::Panther), 0);
    Hit(1, 1);
    EXPECT_FLOAT_EQ(Made(ChipType::Panther), 0.25f);
    EXPECT_FALSE(GoalWay::IsKnown(static_cast<int>(ChipType::Apple)));
}

TEST_F(GoalWays, TellHowMuchOfAPhotoIsUncovered) {
    Begin(
        "colours o a b l\nphotoFragments\n  - x 1, y 0, type 1\nfield\n"
        "  a b a b l\n  b l~ l a o\n  a b~ o b a\n");
    EXPECT_EQ(Made(ChipType::PhotoPart), 0);
    Hit(1, 0);
    EXPECT_FLOAT_EQ(Made(ChipType::PhotoPart), 0.5f);
}

}  // namespace match3
