/*
 * Reads short level texts that contain mistakes and checks two things: what the reader makes of
 * them, and how many data problems it reports. The problem counter runs on through the whole
 * program, so the tests compare it with its value from before the reading.
 */
#include "match3/levels/files/LevelText.h"

#include <gtest/gtest.h>

#include "tests/MatchBoard.h"

namespace match3 {

class LevelText : public testing::Test, protected MatchBoard {
protected:
    static FieldData Read(const std::string& text) {
        return ReadLevelText(engine::ParseOutline(text, "the test's level"));
    }
};

TEST_F(LevelText, KeepsTheGoalsThatCountWhenThereAreTooMany) {
    const int faults = engine::CountDataProblems();
    // There is room for three goals; the fourth is left out and reported once.
    const FieldData level = Read("colours o a b l\ngoals o 1 a 2 b 3 l 4\nfield\n  ? ? ?\n");
    EXPECT_EQ(level.goal1.count, 1);
    EXPECT_EQ(level.goal3.count, 3);
    EXPECT_EQ(engine::CountDataProblems(), faults + 1);
}

// Fruit would fall round and round, and the board never rest.
TEST_F(LevelText, ClosesBurrowsThatLeadBackAboveThemselves) {
    const int faults = engine::CountDataProblems();
    // Fruit enters at > and comes out at the < of the same number. Burrow 1 leads from the bottom
    // of a column to its own top, so both its ends become 0. Burrows 2 and 4 would form a round
    // through two columns, but the gap in the third column breaks it, and they stay. Burrow 3
    // leads downwards.
    const FieldData level = Read(
        "colours o a b l\n"
        "field\n"
        "  ?<1 ?<2 ?<4 ?>3\n"
        "  ?   ?   .   .\n"
        "  ?>1 ?>4 ?>2 ?<3\n");
    std::string open;
    for (const LineData& line : level.lines) {
        for (const CellData& cell : line.cells) {
            open += engine::Format("{0} ", cell.rabbitHole);
        }
    }
    EXPECT_EQ(open, "0 2 4 -3 0 0 0 0 0 -4 -2 3 ");
    EXPECT_EQ(engine::CountDataProblems(), faults + 1);
}

// Over all parts; each mark takes in one animal.
TEST_F(LevelText, RefusesMoreAnimalsThanRoadsHaveMarks) {
    auto faultsWith = [](const std::string& goals) {
        const int before = engine::CountDataProblems();
        Read("colours o a b l\ngoals " + goals +
             "\nfield\n  Pan/3 ?/5 ? ?\n  Kan;3 ?;5 ? ?\n"
             "part\n  field\n    Pan/3 ?/5 ? ?\n");
        return engine::CountDataProblems() - before;
    };
    // The panther marks of both parts add up to 2, the kangaroo has 1. One animal more of either
    // kind is one problem.
    EXPECT_EQ(faultsWith("Panther 2 Kangaroo 1"), 0);
    EXPECT_EQ(faultsWith("Panther 3 Kangaroo 1"), 1);
    EXPECT_EQ(faultsWith("Panther 2 Kangaroo 2"), 1);
}

TEST(LevelTextSlip, AColourWrittenWronglyLeavesNoBoardOfASingleOne) {
    const FieldData level =
        ReadLevelText(engine::ParseOutline("colours o a0b l g\nfield\n  ? ? ?\n", "a slip"));
    EXPECT_EQ(level.fruits.size(), 4u);
}

TEST(LevelTextSlip, IsToldWhenItCutsOffTheOtherColours) {
    const int before = engine::CountDataProblems();
    ReadLevelText(engine::ParseOutline("colours o , a b l\nfield\n  ? ? ?\n", "a slip"));
    EXPECT_EQ(engine::CountDataProblems(), before + 1);
}

}  // namespace match3
