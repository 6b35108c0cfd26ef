/*
 * Plays swaps on a small board and checks what they cost, when they are refused and how they end
 * if a piece dies. Tests drive the world by steps or let Settle() bring it to rest. In (x, y), y
 * counts up from the bottom row.
 */
#include <gtest/gtest.h>

#include "tests/MatchBoard.h"

namespace match3 {

class Swaps : public testing::Test, protected MatchBoard {
protected:
    Swaps() { Begin("colours o a b l\nrefill 1 l\nfield\n  a b l b\n  b l o a\n  o o b l\n"); }

    void Swap(int x, int y, Side side) {
        AnimationAssistant::Main().SwapChipTo(ChipAt(x, y), side);
    }
};

TEST_F(Swaps, GoOnWithOnePieceWhenTheOtherDies) {
    SessionAssistant::SetMovesCount(20);
    Chip& left = ChipAt(0, 2);
    Swap(0, 2, Side::Right);
    world.Steps(3);
    ChipAt(1, 2).HideChip();
    Settle();
    EXPECT_EQ(SessionAssistant::DescribeBusy(), "");
    EXPECT_FALSE(left.Has(SwappingState | SwappingAnim));
    EXPECT_TRUE(left.IsAtHome());
    EXPECT_EQ(SessionAssistant::MovesCount(), 20);
}

TEST_F(Swaps, NeedAMoveThatIsntPlayedYet) {
    SessionAssistant::SetMovesCount(1);
    // This completes o o o at y 0 and takes the only move, so the next swap must not start, even
    // before the board settles.
    Swap(2, 1, Side::Bottom);
    Swap(0, 1, Side::Top);
    world.Steps(2);
    EXPECT_FALSE(ChipAt(0, 1).Has(SwappingAnim));
    Settle();
    EXPECT_EQ(SessionAssistant::MovesCount(), 0);
}

TEST_F(Swaps, BeginOnlyWhenATutorialAllowsThem) {
    AnimationAssistant::Main().SwapChecker = [](Chip&, Chip&) { return false; };
    Swap(2, 1, Side::Bottom);
    world.Step();
    EXPECT_EQ(SessionAssistant::animate, 0);
}

// Four lemons fly into one cell, while a bomb empties the cells below them.
TEST_F(Swaps, MakeABombOfPiecesThatFallNoMore) {
    Begin("colours o a b l\nfield\n  l  .\n  l  .\n  BB l\n  l  b\n  a  b\n");
    // The l from (1, 2) completes a column of four, y 1 to 4. The lowest must stay at y 1 until it
    // is gone, though (0, 0) is emptied.
    Swap(0, 2, Side::Right);
    for (engine::Ref<Chip> lowest = &ChipAt(0, 1); lowest && lowest->GetSlot(); world.Step()) {
        ASSERT_EQ(lowest->Y(), 1);
    }
    EXPECT_FALSE(field.GetChip(0, 0)) << "it was there to fall into";
}

TEST_F(Swaps, AreFoundWithoutTouchingTheBoard) {
    std::string before = Rows();
    // The count also shows changes that a search undoes again, which equal rows would hide.
    std::uint64_t changes = BoardChanges::Count();
    std::vector<Move> moves = SessionAssistant::FindMoves();
    EXPECT_EQ(BoardChanges::Count(), changes);
    EXPECT_EQ(Rows(), before);
    ASSERT_FALSE(moves.empty());
    EXPECT_TRUE(std::ranges::any_of(moves, [](const Move& move) {
        return move.fromX == 2 && move.fromY == 0 && move.toY == 1 && move.solution.count == 3;
    }));
}

}  // namespace match3
