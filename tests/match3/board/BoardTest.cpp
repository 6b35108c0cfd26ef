/*
 * Checks a level made of several boards and a board that moves on sideways, reading the outcome
 * back as rows of text. A second board is added and played while the first remains, and portals
 * must connect only within their own board. Cells are counted from the lower left, so y is 0 in
 * the last row of a level's text.
 */
#include "match3/board/Board.h"

#include <gmock/gmock.h>

#include "match3/covers/PathAbility.h"
#include "match3/covers/Portal.h"
#include "tests/MatchBoard.h"

namespace match3 {

struct BoardTest : testing::Test, MatchBoard {
    static FieldData Read(const std::string& level) {
        return ReadLevelText(engine::ParseOutline(level, "the test's board"));
    }
    static Slot* EndOf(const Board& board, int x, int y) {
        // The cell must have a portal, as it is used unchecked; the result is null for a portal
        // without a partner.
        return board.GetSlot(x, y)->Get<Portal>()->GetConnectedSlot();
    }
};

TEST_F(BoardTest, TakesTurnsWithOthersOfItsLevel) {
    Begin("colours o a b l\nfield\n  o> a b\n  a b l<\n");
    Board& next = FieldAssistant::AddBoard(Read("colours o a b l\nfield\n  b< l\n  l b\n  o a>\n"));
    world.Step();
    EXPECT_EQ(Rows(), "o> a  b\na  b  l<\n");
    EXPECT_EQ(EndOf(field, 0, 1), field.GetSlot(2, 0));
    EXPECT_EQ(EndOf(next, 1, 0), next.GetSlot(0, 2)) << "its burrows stay apart";

    FieldAssistant::Play(next);
    EXPECT_EQ(Rows(), "b< l\nl  b\no  a>\n");
    // A chip is hidden on both boards, but the first is no longer in play: its six chips become
    // five and are not refilled.
    field.GetChip(1, 1)->HideChip();
    next.GetChip(1, 1)->HideChip();
    world.Step();
    EXPECT_EQ(field.allChips.size(), 5u);
    EXPECT_GE(next.allChips.size(), 5u);

    FieldAssistant::RemoveField();
    EXPECT_EQ(&FieldAssistant::Main(), &field);
    EXPECT_TRUE(field.allChips.empty());
}

TEST_F(BoardTest, GoesOnToTheRight) {
    Begin("colours o a b l\nfield\n  o a b>\n  a b l\n");
    // Kept from before the shift, to compare with where the new column ends up.
    const engine::Vec2 corner = field.PlaceOf(2, 0);
    std::vector<CellData> column{BoardLetters::ReadCell("o"), BoardLetters::ReadCell("o<")};
    // The given cells run from top to bottom. The first column, o over a, drops out, the other two
    // move down by one index, and the new cells become column 2.
    field.Shift(column, 1);
    field.Gather(field.CellsLeft()).Destroy();
    field.Grow();
    EXPECT_EQ(field.PlaceOf(2, 0).x, corner.x + Board::slotOffset) << "nothing has moved yet";
    // Moving the whole board left by one slot brings the new column to where the old last column
    // stood, which SlotAt confirms below.
    field.Object().SetPosition({-Board::slotOffset, 0});
    Settle();
    EXPECT_EQ(Rows(), "a  b> o\nb  l  o<\n");
    EXPECT_EQ(field.allChips.size(), 6u);
    EXPECT_EQ(field.SlotAt(corner), field.GetSlot(2, 0));
    EXPECT_EQ(SlotAt(1, 0).GetNearSlot(Side::Right), &SlotAt(2, 0));
    EXPECT_EQ(EndOf(field, 2, 0), nullptr) << "the other burrow is of the part before";
}

TEST_F(BoardTest, LeadsNoRoadOffTheCompass) {
    Begin("colours o a b l\nfield\n  ?/994 ?/3\n");
    // 994 stands for no side and is read as Null, while 3 in the next cell gives Right.
    EXPECT_EQ(field.GetSlot(0, 0)->GetAbility<PantherPathAbility>()->Direction, Side::Null);
    EXPECT_EQ(field.GetSlot(1, 0)->GetAbility<PantherPathAbility>()->Direction, Side::Right);
}

}  // namespace match3
