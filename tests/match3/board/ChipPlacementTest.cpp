/*
 * Checks which chips a board receives when it is filled, both with two fruits exchanged and with a
 * cell that leaves little choice.
 */
#include <gtest/gtest.h>

#include "tests/MatchBoard.h"

namespace match3 {

// A live event that lets two fruits change places.
struct ChangedFruit : testing::Test, MatchBoard {
    ChangedFruit() {
        // Registered before Begin, so the exchange is known when the field is created.
        FieldAssistant::OnStartCreateField.Add(&field, [this] { Change(); });
    }
    void Change() { field.ChangedItemsInfo = {{0, 1}, {1, 0}}; }
};

TEST_F(ChangedFruit, IsChangedOnce) {
    Begin("colours o a b l\nrefill 0 o\nfield\n  o b a\n");
    // A second exchange would turn the row back into o b a.
    EXPECT_EQ(Rows(), "a b o\n");
    // The refill rule names o for column 0, yet the new chip must appear as a.
    ChipAt(0, 0).HideChip();
    Settle();
    EXPECT_EQ(Rows(), "a b o\n") << "new ones too";
}

struct PlacedChips : testing::Test, MatchBoard {};

TEST_F(PlacedChips, MatchNoNeighbourAlsoWhereOnlyASeldomColourFits) {
    // The fill is random, so one good board could be luck. The open cell touches o, a and l, which
    // leaves only b.
    for (int i = 0; i < 20; ++i) {
        Begin("colours o a b 1 l\nfield\n  .  o .\n  a  ? l\n  .  o .\n");
        EXPECT_EQ(Rows(), ". o .\na b l\n. o .\n");
    }
}

}  // namespace match3
