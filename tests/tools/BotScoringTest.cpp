/*
 * Rates moves with the autoplayer's Bot on small boards written as text. Most tests lay a board
 * with Begin, then either hand Bot a move built by hand and read the potencial it wrote, or let
 * Bot search the board and compare what it found as one string. In the board text the top row
 * comes first, while y counts from the bottom. SlotAt and ChipAt refer to the board laid last, so
 * Begin has to run before them.
 */
#include <gtest/gtest.h>

#include "tests/MatchBoard.h"
#include "tools/autoplayer/Bot.h"
#include "tools/autoplayer/FieldExtension.h"

namespace tools {

using match3::Move;

class BotScoring : public testing::Test, protected MatchBoard {
protected:
    // Oranges in the row below the top, from the left on: what lies around them counts.
    static Move Row(int count) {
        // The centre is at x 1 with one piece to its left, so count - 2 remain on the right: for 5
        // that is 1 + 1 + 3.
        return {.solution = {{.count = count,
                              .id = 0,
                              .x = 1,
                              .y = 1,
                              .h = true,
                              .posH = count - 2,
                              .negH = 1}}};
    }
    // An upright and a level line that meet in the corner.
    static Move Corner() {
        // Both arms have two pieces beyond the shared corner, which counts once: 2 + 2 + 1 = 5.
        return {
            .solution = {
                {.count = 5, .id = 0, .x = 0, .y = 0, .v = true, .h = true, .posV = 2, .posH = 2}}};
    }

    // The scoring functions write into the list they get, so the result is read from the list and
    // not from the argument.
    static int Worth(Move move, const std::function<void(Bot::Moves&)>& score) {
        Bot::Moves moves{std::move(move)};
        score(moves);
        return moves[0].potencial;
    }

    // Each move ends with a space, the last one too, so the expected strings need it as well.
    static std::string Describe(const Bot::Moves& moves) {
        std::string text;
        for (const Move& move : moves) {
            text += engine::Format("{0},{1}-{2},{3}:{4} ", move.fromX, move.fromY, move.toX,
                                   move.toY, move.potencial);
        }
        return text;
    }
};

TEST_F(BotScoring, CountsThePiecesOfAGoal) {
    Begin("colours o a\nfield\n  o a b l\n  a b l g\n  b l g p\n");
    // Binds the goal, so that Worth can take it as a function of the moves alone.
    auto score = [](int goal) {
        return
            [goal](Bot::Moves& moves) { Bot::CalcMovesPotencialForChipsCollect(moves, goal, 3); };
    };
    EXPECT_EQ(Worth(Row(3), score(0)), 6);
    EXPECT_EQ(Worth(Row(5), score(0)), 10);
    EXPECT_EQ(Worth(Row(3), score(1)), 0);
    EXPECT_EQ(Worth({.solution = {{.count = 3, .id = 8}}}, score(8)), 0);  // juice isn't matched

    // The three cells lie on the diagonal from the lower left, and each holds a b. At two points a
    // piece that makes 6, as for a match of three.
    Move bomb{.solution = {{.count = 4, .id = -1}, {&SlotAt(0, 0), &SlotAt(1, 1), &SlotAt(2, 2)}},
              .powerup = true};
    EXPECT_EQ(Worth(bomb, score(2)), 6);
}

TEST_F(BotScoring, CountsBlocksInAMatchAndAroundIt) {
    Begin("colours o a\nfield\n  _[ _[ _[ b\n  o  o  o  b\n  a  _[ a  b\n");
    auto score = [](Bot::Moves& moves) {
        Bot::CalcMovesPotencialForSimpleBlockDestroy(
            moves, [](const match3::Slot& slot) { return slot.HasBlock(); }, 3);
    };
    // Three blocks lie above the match and one below its middle: 4 at 3 points each.
    EXPECT_EQ(Worth(Row(3), score), 4 * 3);

    Begin("colours o a\nfield\n  o a  b\n  o _[ b\n  o o  o\n");
    // The block at 1,1 touches both 0,1 and 1,0 of the match, so it is counted twice.
    EXPECT_EQ(Worth(Corner(), score), 2 * 3);  // in the bend it is beside two
}

TEST_F(BotScoring, KnowsThatMatchesBreakOnlyTheLastLevelOfStones) {
    Begin("colours o a\nfield\n  _@ _@2 a b\n  o  o   o b\n  a  b   a b\n");
    auto score = [](Bot::Moves& moves) { Bot::CalcMovesPotencialForStoneDestroy(moves, 3); };
    // Both stones lie above the match, but only the one with a single level brings its 3 points.
    // The bomb below gets points for both.
    EXPECT_EQ(Worth(Row(3), score), 3);
    Move bomb{.solution = {{.id = -1}, {&SlotAt(0, 2), &SlotAt(1, 2)}}, .powerup = true};
    EXPECT_EQ(Worth(bomb, score), 6);
}

TEST_F(BotScoring, FindsWhatABombCanDo) {
    Begin("colours o a\nfield\n  o a b l g\n  a b l g p\n  b l B p o\n  l g p o a\n  B* p o a b\n");
    // A move whose ends are the same sets the bomb off where it lies. The one at 2,2 can also be
    // swapped with its four neighbours, while B* in the corner is only set off in place.
    EXPECT_EQ(Describe(Bot::FindBombMoves()),
              "0,0-0,0:2 2,2-2,2:4 2,2-2,3:4 2,2-2,1:4 2,2-3,2:4 2,2-1,2:4 ");
    std::vector<match3::Chip*> free;
    FieldExtension::SetBombsForActivate(field, free);
    // B* isn't gathered, though FindBombMoves lists it.
    EXPECT_EQ(free, std::vector{&ChipAt(2, 2)});
    EXPECT_TRUE(FieldExtension::PowerupsOnField(field));
}

TEST_F(BotScoring, FindsWhatARainbowTakes) {
    Begin("colours o a\nfield\n  o a b\n  a Ra l\n  b a a\n");
    // The worth is the number of pieces on the board with the neighbour's colour: there are four
    // a, but one l.
    EXPECT_EQ(Describe(Bot::FindRainbowMoves()), "1,1-1,2:4 1,1-1,0:4 1,1-2,1:1 1,1-0,1:4 ");
}

TEST_F(BotScoring, FindsMovesIntoEmptyCells) {
    Begin("colours o a\nfield\n  _[ _[ _[ _[\n  o  o  _  o\n  _[ _[ _[ _[\n");
    // Only the orange from the right closes the gap to a row of three. Moving the one at 1,1 would
    // leave two side by side.
    EXPECT_EQ(Describe(Bot::FindOtherMoves()), "3,1-2,1:0 ");
}

TEST_F(BotScoring, TakesTheFirstOfTheBest) {
    // The second and third are equal at 5, and the earlier one must win.
    EXPECT_EQ(Bot::FindBestMove({{.fromX = 1, .potencial = 3},
                                 {.fromX = 2, .potencial = 5},
                                 {.fromX = 3, .potencial = 5}})
                  .fromX,
              2);
}

}  // namespace tools
