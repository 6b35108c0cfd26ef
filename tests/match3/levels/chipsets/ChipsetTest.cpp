/*
 * Draws thousands of times from chipsets filled with a few chips, so that the measured share of
 * one chip can be held against the share that its weight or count should give. The other tests ask
 * ChipPatterns for settings by number of fails and by pass rate, where results are exact.
 */
#include <gmock/gmock.h>

#include <map>

#include "engine/base/Random.h"
#include "match3/board/ChipPatterns.h"
#include "match3/levels/chipsets/CountWeightChipset.h"
#include "match3/levels/chipsets/WeightChipset.h"
#include "match3/levels/chipsets/WeightCustomChipset.h"

namespace match3 {

static double ShareOf(IChipset& chipset, int num) {
    constexpr int Draws = 20000;
    int drawn = 0;
    for (int i = 0; i < Draws; ++i) {
        drawn += chipset.GetRandomChipId() == num;
    }
    return static_cast<double>(drawn) / Draws;
}

TEST(Chipsets, DrawByTheirWeights) {
    engine::Random::Seed(1);
    WeightCustomChipset shares;
    shares.AddChip(0, 0);  // counts as 100
    shares.AddChip(1, 50);
    shares.AddChip(2, 50);
    EXPECT_NEAR(ShareOf(shares, 0), 0.5, 0.02);
    // An extra chip takes its number as a percentage of all draws; as a plain weight beside 200 it
    // would only reach 10 / 210.
    shares.AddExtraChip(6, 10);
    EXPECT_NEAR(ShareOf(shares, 6), 0.1, 0.02);

    WeightChipset weights;
    weights.AddChip(0, 1);
    weights.AddChip(1, 1);
    // Here an extra chip is a weight like the others: 2 of 1 + 1 + 2.
    weights.AddExtraChip(6, 2);
    EXPECT_NEAR(ShareOf(weights, 6), 0.5, 0.02);

    CountWeightChipset counts;
    counts.AddChip(0, 100);
    counts.AddChip(1, 100);
    for (int i = 0; i < 30; ++i) {
        counts.OnCreate(i < 28 ? 0 : 1);
    }
    counts.GetRandomSimpleChipId();
    // Weights are equal, but 28 of 30 created pieces are chip 0, so its share falls to that of the
    // other one.
    EXPECT_NEAR(ShareOf(counts, 0), 2 / 30., 0.01) << "there are many of it already";
}

TEST(ChipPatterns, FollowThePlayersFails) {
    FieldData data;
    data.fruits = {{PieceNumber{0}, 100}};
    data.capacity = 9;
    // The thresholds are out of order on purpose: the highest one not above the fails wins, so 4
    // takes 3, and 9 takes 5. With -1 none fits and the level's own capacity 9 stays.
    for (int threshold : {3, 0, 5}) {
        data.patternlist.push_back(
            {threshold, {ChipsetVersion::Default, {{PieceNumber{1}, 1}}}, {}, threshold});
    }
    std::map<int, int> capacities{{0, 0}, {4, 3}, {5, 5}, {9, 5}, {-1, 9}};
    for (auto [fails, capacity] : capacities) {
        EXPECT_EQ(ChipPatterns::GetPatternSettings(fails, data).capacity, capacity);
    }
    // The pattern for 4 fails has no fruits now; the level's own settings come back, not the
    // pattern with threshold 0.
    data.patternlist[0].chipset.fruitlist.clear();
    EXPECT_EQ(ChipPatterns::GetPatternSettings(4, data).capacity, 9);
}

TEST(ChipPatterns, FollowThePassRate) {
    DynamicPassrateSettings settings;
    settings.fruitsProbability.fruitsProbability = {{PieceNumber{2}, 10, 20}};
    settings.capacityProbability = {10, 31};
    // Halfway between 10 and 31 is 20.5, which comes out as 20.
    PatternSettings half = ChipPatterns::GetDynamicPassratePattern(0.5f, settings);
    EXPECT_EQ(half.chipset.fruitlist[0].probability, 15);
    EXPECT_EQ(half.capacity, 20);
    settings.ease = DynamicPassrateEase::InOutQuad;
    // A low rate lies near the second number: the ease turns 0.25 into 0.125, and 31 - 21 * 0.125
    // = 28.375 gives 28.
    EXPECT_EQ(ChipPatterns::GetDynamicPassratePattern(0.25f, settings).capacity, 28);
}

}  // namespace match3
