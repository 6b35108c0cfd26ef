/*
 * Checks random choice by weight, from a collection read out of text, from plain lists and from a
 * prepared sampler. The generators have fixed seeds, so a test draws the same numbers on each run.
 * The bounds compare the counts with the share that a weight has in the total.
 */
#include <gmock/gmock.h>

#include <map>

#include "core/spare/FastSample.h"
#include "core/util/MinMaxValue.h"
#include "core/util/WeightedCollection.h"
#include "engine/data/ReadFields.h"

namespace core {

using engine::Random;
using testing::ElementsAre;

struct Prize : IWeightObject {
    REFLECTED()
    std::string name;
    float weight = 0;
    float Weight() const override { return weight; }
};
// The order of the fields matters: a row such as coin 1 fills name first and then weight.
FIELDS(Prize, name, weight)

struct Wheel {
    REFLECTED()
    WeightedCollection<Prize> prizes;
};
FIELDS(Wheel, prizes)

class WeightedListTest : public testing::Test {
protected:
    WeightedListTest() {
        engine::Outline outline = engine::ParseOutline(
            "Wheel\n  prizes\n    - coin 1\n    - nothing 0\n    - star 3\n    - pear 0\n",
            "wheel");
        // lines[0] is the line Wheel itself, and the lines below it fill the object.
        engine::FieldReader(outline.file, nullptr)
            .ReadBelow(Wheel::StaticType(), &wheel, outline.lines[0]);
    }

    std::map<std::string, int> Draw(int times) {
        std::map<std::string, int> drawn;
        for (int i = 0; i < times; ++i) {
            drawn[wheel.prizes.GetRandomWeightedItem(random).name]++;
        }
        return drawn;
    }

    Wheel wheel;
    Random random{7};
};

TEST_F(WeightedListTest, DrawsByWeight) {
    auto drawn = Draw(4000);
    // The weights add up to 4, so star gets three quarters of 4000 draws. The sum below shows that
    // nothing and pear, with weight 0, were not drawn.
    EXPECT_NEAR(drawn["star"], 3000, 150);
    EXPECT_EQ(drawn["coin"] + drawn["star"], 4000);
}

TEST_F(WeightedListTest, TakesNewWeightsWhenTold) {
    // One draw first, so that the collection has already worked with the old weights before one is
    // changed.
    Draw(1);
    wheel.prizes.Collection()[1].weight = 1000000;
    // The change has no effect until UpdateWeights is called. After that, nothing has 1000000 of
    // 1000004.
    EXPECT_EQ(Draw(100)["nothing"], 0);
    wheel.prizes.UpdateWeights();
    EXPECT_GT(Draw(100)["nothing"], 90);
}

TEST_F(WeightedListTest, OrdersAllByWeight) {
    std::vector<int> places;
    std::vector<Prize> all = wheel.prizes.GetWeightedItems(random, places);
    ASSERT_EQ(all.size(), 4);
    for (int i = 0; i < 4; ++i) {
        // places gives, for each item of the result, its index in the collection.
        EXPECT_EQ(all[i].name, wheel.prizes[places[i]].name);
    }
    // The set sorts the two indices, since chance decides whether coin or star comes first.
    EXPECT_THAT((std::set{places[0], places[1]}), ElementsAre(0, 2)) << "the light ones come last";
}

TEST(RandFuncsTest, DrawsTheLastWhenAllWeighNothing) {
    Random random(1);
    std::vector<float> weights{0, 0, 0};
    EXPECT_EQ(RandFuncs::Sample(random, weights), 2);
}

TEST(FastSampleTest, DrawsByWeight) {
    Random random(3);
    FastSample sample({1, 0, 3, 2, 4});
    std::vector<int> counts(5);
    for (int i = 0; i < 10000; ++i) {
        // at() throws on an index out of range, so a bad sample cannot go unnoticed.
        counts.at(sample.Next(random))++;
    }
    EXPECT_EQ(counts[1], 0);
    for (auto [index, weight] : {std::pair(0, 1), {2, 3}, {3, 2}, {4, 4}}) {
        // The weights add up to 10, so in 10000 draws each unit of weight is worth about 1000.
        EXPECT_NEAR(counts[index], weight * 1000, 150) << index;
    }
}

TEST(RandFuncsTest, PicksDifferentNumbersInOrder) {
    Random random(1);
    std::vector<int> counts(10);
    for (int i = 0; i < 3000; ++i) {
        std::vector<int> picked = RandFuncs::SampleRemove(random, 10, 3);
        ASSERT_TRUE(picked[0] < picked[1] && picked[1] < picked[2]) << RandFuncs::Dump(picked);
        for (int number : picked) {
            counts.at(number)++;
        }
    }
    // 3000 rounds of 3 numbers are 9000 picks, or about 900 for each of the ten.
    EXPECT_THAT(counts, testing::Each(testing::AllOf(testing::Gt(800), testing::Lt(1000))));
    // Picking 3 out of 3 leaves no choice, so the result is known without regard to the seed.
    EXPECT_EQ(RandFuncs::Dump(RandFuncs::SampleRemove(random, 3, 3)), "0, 1, 2");
    EXPECT_EQ(RandFuncs::Dump(std::vector<int>()), "<Empty>");
}

}  // namespace core
