#include <gtest/gtest.h>

#include "match3/covers/HoneyAbility.h"
#include "match3/moves/SessionAssistant.h"
#include "tests/MatchBoard.h"

namespace match3 {

class Honey : public testing::Test, protected MatchBoard {
protected:
    void Swap(int x, int y) {
        AnimationAssistant::Main().SwapChipTo(ChipAt(x, y), Side::Left);
        world.Steps(7);
    }
    int Count() const { return field.GetCachedItemsCount(HoneyAbility::StaticType()); }
};

// Whoever plays fast has made the second move before honey has its turn after the first.
TEST_F(Honey, GrowsForEachMoveThatHasntHitItHoweverFast) {
    struct {
        const char *besideFirst, *besideSecond;
        int left;
    } cases[]{{".", ".", 3}, {"g%", ".", 2}, {".", "g%", 2}, {"g%", "g%", 1}};
    for (auto& [besideFirst, besideSecond, left] : cases) {
        Begin(
            engine::Format("colours o a b l\n"
                           "refill 5 p f g\nrefill 6 f g p\nrefill 7 g p f\n"
                           "field\n"
                           "  a% b l b {0} o o l o\n"
                           "  b  l o a .   a a b a\n"
                           "  l  a b o {1} l l o l\n"
                           "  o  l a g .   b b a b\n",
                           besideFirst, besideSecond));
        SessionAssistant::SetMovesCount(20);
        Swap(8, 3);
        Swap(8, 1);
        Settle();
        EXPECT_EQ(SessionAssistant::MovesCount(), 18);
        EXPECT_EQ(Count(), left) << besideFirst << " " << besideSecond;
    }
}

TEST_F(Honey, LeavesACellThatCanBePlayed) {
    Begin("colours o a b l\nfield\n  o% a b l\n  a  o o b\n  b  l a l\n");
    const auto canBeSwapped = [] {  // with the apple below it, which completes a row
        return std::ranges::any_of(SessionAssistant::FindMoves(), [](const Move& move) {
            return move.solution.count > 0 && move.fromX == 0 && move.toX == 0;
        });
    };
    EXPECT_FALSE(canBeSwapped());
    SlotAt(0, 2).ProcessExplode({Interact::Explosion::Fire});
    Settle();
    EXPECT_EQ(Count(), 0);
    EXPECT_TRUE(canBeSwapped()) << Rows();
}

}  // namespace match3
