#include "match3/board/BoardChanges.h"

#include <gtest/gtest.h>

#include "match3/view/BoardShow.h"
#include "tests/MatchBoard.h"

namespace match3 {

// Plays any moves and tells the board after each, with the step in which it had come to rest.
struct RandomGame : MatchBoard {
    using MatchBoard::world;

    std::string Play(std::uint64_t seed) {
        engine::Random::Seed(seed);
        std::string level = "colours o a b l g\nfield\n";
        for (int row = 0; row < 7; ++row) {
            level += row == 3 ? "  ? ? . ? ? ? .\n" : "  ? ? ? ? ? ? ?\n";
        }
        Begin(level);
        std::string story;
        for (int move = 0; move < 40; ++move) {
            Settle();
            story += engine::Format("{0}step {1}\n", Rows(), engine::Time::Step());
            std::vector<Move> moves = SessionAssistant::FindMoves();
            if (!moves.empty()) {
                const Move& any = engine::Random::Rules().Pick(moves);
                AnimationAssistant::Main().SwapChipTo(
                    ChipAt(any.fromX, any.fromY), any.toX > any.fromX ? Side::Right : Side::Top);
            }
        }
        return story;
    }
};

TEST(BoardChanges, LeavingAnUnchangedBoardAloneChangesNoGame) {
    for (std::uint64_t seed = 1; seed <= 3; ++seed) {
        std::string quick = RandomGame().Play(seed);
        BoardChanges::SetTrusted(false);
        std::string plain = RandomGame().Play(seed);
        BoardChanges::SetTrusted(true);
        EXPECT_EQ(quick, plain);
    }
}

TEST(Show, ChangesNoGame) {
    std::string unseen = RandomGame().Play(7);
    RandomGame seen;
    seen.world.Create("show").Add<BoardShow>();
    EXPECT_EQ(seen.Play(7), unseen);
}

}  // namespace match3
