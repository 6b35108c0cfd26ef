#include "match3/board/CreationStep.h"

#include <gtest/gtest.h>

#include "tests/MatchBoard.h"

namespace match3 {

class CreationSteps : public testing::Test, protected MatchBoard {};

// A second mechanic on the step of honey took all honey from the game.
TEST_F(CreationSteps, AreFilledBySeveralAndOutliveTheFaultOfOne) {
    static int cells;
    cells = 0;
    const CreationStep another(Creation::GenerateHoney, [](Slot&, const CellData&) { ++cells; });
    const CreationStep broken(Creation::GenerateGnomes,
                              [] { throw std::runtime_error("there are no gnomes"); });
    Begin("colours o a b\nfield\n  o% a b\n  a b l\n");
    EXPECT_EQ(cells, 6);
    EXPECT_EQ(Rows(), "o% a  b\na  b  l\n");
}

}  // namespace match3
