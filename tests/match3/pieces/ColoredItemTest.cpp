/*
 * Hits a flower that steps through a list of colours and checks the colour it counts as. The
 * fixture edits the level data before CreateField(), since the pieces are built from it.
 */
#include "match3/pieces/ColoredItem.h"

#include <gtest/gtest.h>

#include "tests/MatchBoard.h"

namespace match3 {

class Flowers : public testing::Test, protected MatchBoard {
protected:
    Flowers() {
        data = ReadLevelText(engine::ParseOutline(
            "colours o a b l\nfield\n  a b l b\n  b Wl o a\n  o a b l\n", "board"));
        data.GetCell(1, 1).coloredItemTargetColors = "3,1,2";
        FieldAssistant::CreateField(data);
        SessionAssistant::Main().StartSession();
        world.Step();
    }

    ColoredItem& Flower() { return static_cast<ColoredItem&>(ChipAt(1, 1)); }
};

TEST_F(Flowers, CountAsTheColourThatTheyShow) {
    EXPECT_EQ(Flower().id, 3);
    SlotAt(1, 1).ProcessMatch({});
    EXPECT_EQ(Flower().id, -1) << "while it turns it matches nothing";
    world.Steps(30);
    EXPECT_EQ(Flower().id, 1);
}

// With 3,1,2 the first hit turns it towards 1; the second ends that turn and starts the one to 2,
// without a step between. The later hits use up the list.
TEST_F(Flowers, EndATurnAtOnceWhenTheyAreHitAgain) {
    const Chip* flower = &Flower();
    SlotAt(1, 1).ProcessExplode({});
    SlotAt(1, 1).ProcessExplode({});
    EXPECT_EQ(Flower().TargetColor(), 2);
    SlotAt(1, 1).ProcessExplode({});
    SlotAt(1, 1).ProcessExplode({});
    Settle();
    EXPECT_NE(field.GetChip(1, 1), flower);
    EXPECT_EQ(SessionAssistant::DescribeBusy(), "");
}

}  // namespace match3
