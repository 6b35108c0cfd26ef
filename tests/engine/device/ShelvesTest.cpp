/*
 * Takes and gives back rectangles at random in a square of 256 and checks that no two of those
 * held at once overlap. When a request is refused, one held rectangle is returned, so the square
 * stays nearly full and its room is reused again and again.
 */
#include "engine/device/Shelves.h"

#include <gtest/gtest.h>

#include <random>

namespace engine {

TEST(Shelves, NeverGiveTheSameRoomTwiceAndTakeItAllBack) {
    constexpr int Size = 256;
    struct Taken {
        ShelfSpot spot;
        int width;
        int height;
    };
    Shelves shelves(Size);
    std::vector<Taken> taken;
    // The fixed seed makes each run take the same path, so a failure can be repeated.
    std::mt19937 random(1);
    int refused = 0;
    for (int i = 0; i < 5000; i++) {
        int width = 1 + random() % 60;
        int height = 1 + random() % 60;
        if (std::optional<ShelfSpot> spot = shelves.Take(width, height)) {
            ASSERT_LE(spot->x + width, Size);
            ASSERT_LE(spot->y + height, Size);
            for (const Taken& other : taken) {
                // Two rectangles are apart when one ends before the other begins, in x or in y.
                ASSERT_TRUE(
                    spot->x >= other.spot.x + other.width || other.spot.x >= spot->x + width ||
                    spot->y >= other.spot.y + other.height || other.spot.y >= spot->y + height);
            }
            taken.push_back({*spot, width, height});
        } else {
            refused++;
            // Moving the chosen one to the end makes removal cheap, as the order doesn't matter.
            // The remainder needs a list that isn't empty, which holds because any request of at
            // most 60 fits an empty square.
            std::swap(taken[random() % taken.size()], taken.back());
            shelves.Give(taken.back().spot, taken.back().width);
            taken.pop_back();
        }
    }
    EXPECT_GT(refused, 0);
    for (const Taken& each : taken) {
        shelves.Give(each.spot, each.width);
    }
    // The full square fits only if all the room has come back and joined up again.
    EXPECT_TRUE(shelves.Take(Size, Size));
}

}  // namespace engine
