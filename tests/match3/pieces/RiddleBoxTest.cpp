#include <gtest/gtest.h>

#include "tests/MatchBoard.h"

namespace match3 {

class RiddleBoxes : public testing::Test, protected MatchBoard {};

// Bombs beside it may go off one after the other before it has its turn.
TEST_F(RiddleBoxes, ThrowSomethingForEachHitOfAMove) {
    Begin(
        "colours o a b l\nfield\n  a b l\n"
        "  b Ri{riddleBoxSpawnMoves 0, riddleBoxSpawnCount 1} o\n  l a b\n");
    ChipAt(1, 1).OnExplode({});
    world.Step();
    ChipAt(1, 1).OnExplode({});
    Settle();
    int bombs = 0;
    for (const Chip* chip : field.allChips) {
        bombs += chip->powerup == Chip::PowerupType::Bomb;
    }
    EXPECT_EQ(bombs, 2);
}

}  // namespace match3
