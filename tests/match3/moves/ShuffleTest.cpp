#include <gtest/gtest.h>

#include "engine/base/Files.h"
#include "match3/moves/ShuffleAnalyzer.h"
#include "tests/MatchBoard.h"

namespace match3 {

class Shuffles : public testing::Test, protected MatchBoard {
protected:
    // No swap makes a line. On so open a board with so few colours hardly any random order would
    // do.
    void BeginWithoutMoves() {
        std::string level = "colours o a b\nfield\n";
        for (int pair = 0; pair < 4; ++pair) {
            level += "  o a b l o a b l\n  b l o a b l o a\n";
        }
        Begin(level);
        for (Chip* chip : field.allChips) {
            chip->Set(LockShuffle, false);
        }
    }
    std::string SortedPieces() const {
        std::string pieces = Rows();
        std::ranges::sort(pieces);
        return pieces;
    }
};

TEST_F(Shuffles, GiveABoardWithoutMovesNewOnes) {
    BeginWithoutMoves();
    ASSERT_TRUE(ShuffleAnalyzer().Unmovable(field));
    std::string before = Rows(), pieces = SortedPieces();
    world.Steps(300);
    EXPECT_NE(Rows(), before);
    EXPECT_EQ(SortedPieces(), pieces);
    EXPECT_FALSE(ShuffleAnalyzer().Unmovable(field));
    EXPECT_TRUE(SessionAssistant::IsPlaying());
    for (Chip* chip : field.allChips) {
        EXPECT_TRUE(chip->IsAtHome());
    }
}

// A level begins with a move, and doesn't begin to play itself.
TEST_F(Shuffles, AreOverBeforeALevelIsSeen) {
    const std::string narrow = "colours o a b l\nfield\n  ? ? ? ?\n  ? ? ? ?\n  ? ? ? ?\n";
    std::vector<std::string> levels(40, narrow);
    for (auto& file : engine::Files::List("content/settings_levels/Levels", ".level")) {
        levels.insert(levels.end(), 4, *engine::Files::Read(file));
    }
    for (std::size_t seed = 0; seed < levels.size(); ++seed) {
        engine::Random::Seed(seed);
        Begin(levels[seed]);
        EXPECT_FALSE(ShuffleAnalyzer().Unmovable(field)) << levels[seed] << Rows();
        EXPECT_TRUE(SessionAssistant::FindSolutions().empty()) << levels[seed] << Rows();
    }
}

TEST_F(Shuffles, AreNotTriedWithTooFewPieces) {
    Begin("colours o a b\nfield\n  o a b\n  b l o\n");
    world.Steps(300);
    EXPECT_EQ(SessionAssistant::DescribeBusy(), "not playing; input 1: no move left 1");
}

}  // namespace match3
