/*
 * Turns pieces into others that fly in from birth places, and checks that old pieces keep their
 * cells until the new ones land. Pieces in flight are in allChips but not in Rows().
 */
#include <gtest/gtest.h>

#include "match3/powerups/BoostManager.h"
#include "tests/MatchBoard.h"

namespace match3 {

class ChipConversion : public testing::Test, protected MatchBoard {
protected:
    long Count(int id) const { return std::ranges::count(field.allChips, id, &Chip::id); }
    void Convert(int places, int x, int count) {
        BoostManager::BirthPlaces pos(places, &SlotAt(1, 0).Object());
        BoostManager::ApplyChipConvertWell(pos, x, 0, 0, count);
    }
};

TEST_F(ChipConversion, KeepsTheOldPiecesUntilTheNewOnesAreThere) {
    Begin("colours o a b l\nfield\n  o= a b\n  l= b a\n");
    // Five are asked for, but o= and l= are passed over, so four fly; with the o on the board, id
    // 0 counts 5.
    Convert(5, 1, 5);
    world.Step();
    EXPECT_EQ(Rows(), "o= a  b\nl= b  a\n");
    EXPECT_FALSE(SessionAssistant::CanIFinish());
    EXPECT_EQ(Count(0), 1 + 4) << "those that fly";
    Settle();
    EXPECT_TRUE(SessionAssistant::CanIFinish());
    EXPECT_EQ(field.allChips.size(), 6u);
}

TEST_F(ChipConversion, TakesNoMoreThanItHasPlacesAndNothingWithoutACell) {
    Begin("colours o a b l\nfield\n  a b\n  b a\n");
    Convert(5, 9, 5);
    EXPECT_EQ(Count(0), 0);
    Convert(1, 1, 3);
    Settle();
    EXPECT_EQ(Count(0), 1);
}

TEST_F(ChipConversion, EndsWithItsBoard) {
    Begin("colours o a b l\nfield\n  a b\n  b a\n");
    Convert(2, 1, 2);
    world.Steps(5);
    // The new board comes while pieces are in flight. None may land on it later, so its six cells
    // keep six pieces.
    Begin("colours a b l\nfield\n  a b a\n  b a b\n");
    world.Steps(180);
    EXPECT_EQ(Rows(), "a b a\nb a b\n");
    EXPECT_EQ(field.allChips.size(), 6u);
}

}  // namespace match3
