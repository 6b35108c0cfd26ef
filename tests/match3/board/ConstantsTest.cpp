/*
 * Checks the lists of cells that a blast reaches, by radius and, for a moving source, by direction
 * and distance travelled.
 */
#include "match3/board/Constants.h"

#include <gmock/gmock.h>

namespace match3 {

using testing::ElementsAre;
using testing::SizeIs;

TEST(BlastMaps, GrowWithTheRadius) {
    EXPECT_THAT(Constants::GetExplosionMap(0),
                ElementsAre(Cell{0, -1}, Cell{-1, 0}, Cell{1, 0}, Cell{0, 1}));
    // Indexed by radius, so radius 1 stands for 20 blast cells and 16 impulse cells.
    constexpr std::size_t blasts[]{4, 20, 36, 68}, tremors[]{8, 16, 20, 28};
    for (int radius = 0; radius < 4; ++radius) {
        EXPECT_THAT(Constants::GetExplosionMap(radius), SizeIs(blasts[radius]));
        EXPECT_THAT(Constants::GetImpulseMap(radius), SizeIs(tremors[radius]));
    }
}

TEST(BlastMaps, LeaveOutWhatATravellerHasPassed) {
    EXPECT_THAT(Constants::GetExplosionMap(1, MoveDirection::Down, 3), SizeIs(18));
    // Moving left, it has come from the right, so of the four neighbours Cell{1, 0} is left out.
    EXPECT_THAT(Constants::GetExplosionMap(0, MoveDirection::Left, 5),
                ElementsAre(Cell{0, -1}, Cell{-1, 0}, Cell{0, 1}));
    // After one step with radius 2 the full 36 cells are still there.
    EXPECT_THAT(Constants::GetExplosionMap(2, MoveDirection::Up, 1), SizeIs(36));
}

}  // namespace match3
