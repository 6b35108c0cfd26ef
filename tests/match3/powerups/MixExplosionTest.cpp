/*
 * Checks which cells two combined bombs hit and how much energy the mix gets. The larger number
 * sets the disc round the centre, the smaller one the lines, which reach 10 cells each way.
 */
#include "match3/powerups/MixExplosion.h"

#include <gtest/gtest.h>

#include "match3/powerups/Bomb.h"
#include "match3/powerups/BoostManager.h"
#include "tests/MatchBoard.h"

namespace match3 {

constexpr auto Across = MixExplosion::Swapped::Across;
constexpr auto Upright = MixExplosion::Swapped::Upright;

TEST(MixExplosion, HitsTheLargerDiscAndTheLinesOfTheSmallerBomb) {
    struct Case {
        int a, b;
        MixExplosion::Swapped swapped;
        std::size_t cells;
        Cell farthest;
        Cell beside;  // just not hit
    };
    // The smaller number 0 gives one line along the swap, 1 a cross, 2 three lines along the swap,
    // 3 three each way. For {2, 2, Across} the disc has 37 cells and three rows add 14 each
    // outside it: 37 + 42 = 79.
    const Case cases[]{
        {0, 0, Across, 23, {10, 0}, {0, 2}},   {0, 0, Upright, 23, {0, 10}, {2, 0}},
        {0, 1, Across, 37, {-10, 0}, {0, 3}},  {1, 0, Upright, 37, {0, -10}, {3, 0}},
        {1, 1, Across, 53, {0, 10}, {3, 1}},   {2, 0, Upright, 51, {0, 10}, {4, 0}},
        {1, 2, Upright, 65, {10, 0}, {4, 1}},  {2, 2, Across, 79, {10, -1}, {0, 4}},
        {2, 2, Upright, 79, {1, 10}, {4, 0}},  {3, 0, Across, 81, {10, 0}, {0, 5}},
        {1, 3, Across, 93, {0, -10}, {5, 1}},  {3, 2, Upright, 105, {-1, 10}, {5, 0}},
        {3, 3, Upright, 141, {10, 1}, {5, 2}},
    };
    for (const Case& mix : cases) {
        MixExplosion explosion(mix.a, mix.b, mix.swapped);
        const Constants::Map& map = explosion.GetExplosionMap();
        SCOPED_TRACE(engine::Format("{0} and {1}", mix.a, mix.b));
        // The size would be too large if cells shared by disc and lines were listed twice.
        EXPECT_EQ(map.size(), mix.cells);
        EXPECT_EQ(std::ranges::count(map, mix.farthest), 1);
        EXPECT_EQ(std::ranges::count(map, mix.beside), 0);
        EXPECT_EQ(explosion.GetExplosionRadius(),
                  (ExplosionRadius{std::max(mix.a, mix.b), std::min(mix.a, mix.b)}));
    }
}

struct BombEnergy : MatchBoard, testing::Test {};

TEST_F(BombEnergy, IsMoreThanThatOfBothAlone) {
    Begin("colours o a b l g\nfield\n  BBB BBB BB\n");
    auto bomb = [this](int x) -> Bomb& { return dynamic_cast<Bomb&>(ChipAt(x, 0)); };
    bomb(0).Energy = 5;
    EXPECT_EQ(BoostManager::GetEnerge(bomb(0), bomb(1)), 16);  // whatever the other has
    bomb(0).Energy = 3;
    bomb(2).Energy = 4;
    // The mix gets more than 3 + 4 = 7.
    EXPECT_EQ(BoostManager::GetEnerge(bomb(0), bomb(2)), 10);
}

}  // namespace match3
