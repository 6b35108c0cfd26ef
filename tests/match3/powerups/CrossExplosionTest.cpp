/*
 * Sets off an explosion in the middle of a row and checks that pieces are pushed outwards first
 * and dealt with afterwards.
 */
#include "match3/powerups/CrossExplosion.h"

#include <gtest/gtest.h>

#include "tests/MatchBoard.h"

namespace match3 {

struct CrossExplosionTest : MatchBoard, testing::Test {};

TEST_F(CrossExplosionTest, HitsPiecesWhenTheyHaveSlidAway) {
    Begin("colours o a b l g\nfield\n  o a b l g\n");
    CrossExplosion explosion({{-1, 0}, {1, 0}}, {{2, 0}}, 0.5f, 0.2f, Interact::Explosion::Fire);
    // Seen from (2, 0), near is at offset -1 in the first list and dies; far, at offset 2 in the
    // second, only slides and returns.
    const engine::Ref<Chip> near = &ChipAt(1, 0), far = &ChipAt(4, 0);
    const float nearHome = near->Object().Position().x, farHome = far->Object().Position().x;
    EXPECT_EQ(explosion.Do(SlotAt(2, 0)), 0.2f);
    world.Steps(10);
    EXPECT_LT(near->Object().Position().x, nearHome);
    EXPECT_GT(far->Object().Position().x, farHome);
    EXPECT_FALSE(near->IsDestroing());
    Settle();
    EXPECT_FALSE(near);
    EXPECT_TRUE(far && far->IsAtHome());
}

}  // namespace match3
