/*
 * Checks Mix: a quarter of the way is 2 + 4 * 0.25 = 3.
 */
#include "engine/base/Vector.h"

#include <gtest/gtest.h>

namespace engine {

TEST(Vector, MixWalksFromOnePlaceToTheOther) {
    EXPECT_EQ(Mix(Vec2{2, 4}, Vec2{6, 0}, 0.25f), (Vec2{3, 3}));
}

}  // namespace engine
