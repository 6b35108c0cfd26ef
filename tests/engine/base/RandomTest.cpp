#include "engine/base/Random.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <array>
#include <climits>

namespace engine {

// Levels are remembered by their seed, so these values must never change.
TEST(Random, ASeedGivesTheSameValuesForEver) {
    Random random(42);
    std::vector<int> values;
    for (int i = 0; i < 6; i++) {
        values.push_back(random.Range(0, 100));
    }
    EXPECT_EQ(values, (std::vector{74, 15, 27, 34, 3, 86}));
    EXPECT_FLOAT_EQ(random.Range(0.f, 1.f), 0.21840519f);
    random.Shuffle(values);
    EXPECT_EQ(values, (std::vector{86, 34, 74, 27, 15, 3}));
}

TEST(Random, EveryWholeNumberIsEquallyLikely) {
    Random random(1);
    // Three quarters of all 32-bit numbers: taking a plain remainder would draw the lower third of
    // these twice as often.
    constexpr unsigned Count = 3u << 30;
    std::array<int, 3> thirds{};
    for (int i = 0; i < 30000; i++) {
        int drawn = random.Range(INT_MIN, static_cast<int>(INT_MIN + Count));
        thirds[(static_cast<unsigned>(drawn) - static_cast<unsigned>(INT_MIN)) / (Count / 3)]++;
    }
    for (int third : thirds) {
        EXPECT_NEAR(third, 10000, 400);
    }
}

TEST(Random, StaysWithinItsRange) {
    Random random(3);
    std::array<int, 6> faces{};
    for (int i = 0; i < 1000; i++) {
        faces.at(random.Range(1, 7) - 1)++;
        float real = random.Range(-2.f, -1.9f);
        EXPECT_TRUE(real >= -2 && real <= -1.9f);
        EXPECT_FALSE(random.Chance(0));
        EXPECT_TRUE(random.Chance(1));
    }
    EXPECT_GT(*std::ranges::min_element(faces), 100);
    EXPECT_EQ(random.Range(5, 5), 5);
    EXPECT_THROW(random.Pick(std::vector<int>()), std::out_of_range);
}

TEST(Random, StreamsDontInfluenceEachOther) {
    Random::Seed(7);
    int quiet = Random::Rules().Range(0, INT_MAX);
    Random::Seed(7);
    int decoration = Random::Decoration().Range(0, INT_MAX);
    EXPECT_NE(Random::Flights().Range(0, INT_MAX), decoration);
    EXPECT_EQ(Random::Rules().Range(0, INT_MAX), quiet);
}

TEST(Random, GoesOnFromAKeptState) {
    Random random(9);
    random.Range(0, 10);
    std::uint64_t kept = random.state;
    int next = random.Range(0, INT_MAX);
    random.state = kept;
    EXPECT_EQ(random.Range(0, INT_MAX), next);
}

}  // namespace engine
