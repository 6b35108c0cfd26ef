/*
 * Puts one cover over a 2 by 2 area and checks that all four cells are freed and refilled when it
 * goes. Each cell holds a dummy piece that points to the shared Tent, so a hit on one reaches the
 * whole.
 */
#include "match3/pieces/DummyChip.h"

#include <gmock/gmock.h>

#include "match3/board/ContentAssistant.h"
#include "match3/covers/Cover.h"
#include "match3/pieces/KnownPiece.h"
#include "tests/MatchBoard.h"

namespace match3 {

// Lies over a rectangle of cells until a blast hits it.
class Tent : public Cover {
    REFLECTED(Cover)

    bool OnExplode(Interact::ExplosionInfo) override {
        Vanish();
        return true;
    }
};
FIELDS(Tent)

constexpr int TentId = 9001;

static void PlaceTent(Slot& slot, const CellData& cell) {
    auto& tent = engine::World::Current().Create("tent").Add<Tent>();
    for (Slot* there : FieldAssistant::Main().GetArea(slot, cell.width, cell.height)) {
        DummyChip::Place(*there, tent);
    }
}
static const KnownPiece tent({.inCells = {static_cast<ChipType>(TentId)}, .place = PlaceTent});

struct DummyChipTest : testing::Test, MatchBoard {
    DummyChipTest() {
        data = ReadLevelText(
            engine::ParseOutline("colours o a b l\nrefill 1 a b\nrefill 2 b a\nfield\n"
                                 "  o o o l\n  a o o b\n  b l o a\n",
                                 "the test's board"));
        // Level data counts rows from the top, the board from the bottom: row 0 here is y 2 there,
        // so the tent covers x 1 to 2 and y 1 to 2.
        CellData& cell = data.GetCell(1, 0);
        cell.id = TentId;
        cell.width = cell.height = 2;
        FieldAssistant::CreateField(data);
        SessionAssistant::Main().StartSession();
    }
};

TEST_F(DummyChipTest, AThingOverSeveralCellsFreesThemAll) {
    const Tent& tent = *ChipAt(2, 1).GetAbility<Tent>();
    EXPECT_EQ(Cell(tent.X(), tent.Y()), Cell(1, 2)) << "its upper left cell";
    EXPECT_EQ(ChipAt(1, 1).GetAbility<Tent>(), &tent);
    SlotAt(2, 1).ProcessExplode({});
    Settle();
    // Column 1 drops in a and then b, column 2 b and then a, so b a ends up above a b.
    EXPECT_EQ(Rows(), "o b a l\na a b b\nb l o a\n");
}

TEST_F(DummyChipTest, TheThingMayAlsoJustBeDestroyed) {
    ChipAt(1, 1).GetAbility<Tent>()->Object().Destroy();
    Settle();
    EXPECT_EQ(Rows(), "o b a l\na a b b\nb l o a\n");
}

}  // namespace match3
