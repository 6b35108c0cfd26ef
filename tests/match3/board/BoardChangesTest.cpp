#include "match3/board/BoardChanges.h"

#include <gtest/gtest.h>

#include "match3/powerups/SwapRocket.h"
#include "match3/view/BoardShow.h"
#include "match3/view/PoolManager.h"
#include "tests/MatchBoard.h"

namespace match3 {

// A bit of everything.
constexpr const char* Level =
    "colours o a b l g\n"
    "field\n"
    "  ?*1 ?~2 ?   ?   ?(  Xb+2 ?   ?\n"
    "  ?   ?=1 ?   ?%  ?%  ?[2  ?   ?\n"
    "  ?   ?~1 ?|  ?-2 BB  Ro   Oa  ?\n"
    "  ?   ?   .   ?   ?_  ?    ?   .\n"
    "  ?   ?*2 B   Ra  ?>1 ?    _@2 ?\n"
    "  ?   _^  _^  ?   ?   ?=2  ?   Uo+2\n"
    "  ?   ?   ?   ?   ?   ?    ?<1 Wl\n";

// Plays any moves and tells the board after each, with the step in which it had come to rest.
struct RandomGame : MatchBoard {
    using MatchBoard::world;

    std::string Play(std::uint64_t seed, const std::string& level = Level) {
        engine::Random::Seed(seed);
        Begin(level);
        std::string story;
        for (int move = 0; move < 40; ++move) {
            Settle();
            EXPECT_EQ(SessionAssistant::DescribeBusy(), "");
            story += engine::Format("{0}step {1}\n", Rows(), engine::Time::Step());
            std::vector<Move> moves = SessionAssistant::FindMoves();
            if (move % 4 == 0) {
                UsePowerup();
            } else if (!moves.empty()) {
                const Move& any = engine::Random::Rules().Pick(moves);
                AnimationAssistant::Main().SwapChipTo(
                    ChipAt(any.fromX, any.fromY), any.toX > any.fromX ? Side::Right : Side::Top);
            }
        }
        return story;
    }

    void UsePowerup() {
        for (Chip* chip : field.allChips) {
            if (auto* rocket = dynamic_cast<SwapRocket*>(chip)) {
                return rocket->Activate(Side::Left);
            }
            if (chip->powerup != Chip::PowerupType::None) {
                return AnimationAssistant::Main().SwapChipTo(*chip, Side::Left);
            }
        }
    }
};

// Many matches lie ready at once, some of them under ice and ropes.
static std::string FullOfMatches(std::uint64_t seed) {
    engine::Random random(seed);
    const std::vector<std::string> words{"o", "o", "a", "a", "b", "o*3", "a=2", "b*2"};
    std::string level = "colours o a b l\nfield\n";
    for (int cell = 0; cell < 7 * 7; ++cell) {
        level += (cell % 7 == 0 ? "  " : " ") + random.Pick(words) + (cell % 7 == 6 ? "\n" : "");
    }
    return level;
}

TEST(BoardChanges, LeavingAnUnchangedBoardAloneChangesNoGame) {
    for (std::uint64_t seed = 1; seed <= 12; ++seed) {
        const std::string level = seed <= 3 ? Level : FullOfMatches(seed);
        std::string quick = RandomGame().Play(seed, level);
        BoardChanges::SetTrusted(false);
        std::string plain = RandomGame().Play(seed, level);
        BoardChanges::SetTrusted(true);
        EXPECT_EQ(quick, plain) << level;
    }
}

TEST(Show, ChangesNoGame) {
    std::string unseen = RandomGame().Play(7);
    RandomGame seen;
    engine::SceneObject& show = seen.world.Create("show");
    show.Add<PoolManager>().pooled = engine::Assets::Get<engine::Template>("match3:scenes/Effects");
    show.Add<BoardShow>();
    EXPECT_EQ(seen.Play(7), unseen);
}

}  // namespace match3
