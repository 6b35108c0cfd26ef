#include "engine/base/Maths.h"

#include <gtest/gtest.h>

#include <bit>
#include <limits>

namespace engine {

TEST(Maths, AgreesWithTheLibraryToAFloatsLastDigit) {
    struct {
        const char* name;
        float (*own)(float);
        double (*library)(double);
        float reach;
    } cases[] = {
        {"Sin", Sin, std::sin, 1000},
        {"Cos", Cos, std::cos, 1000},
        {"Exp", Exp, std::exp, 80},
        {"Exp2", Exp2, std::exp2, 120},
        {"Asin", Asin, std::asin, 1},
        {"Atan2 up", [](float x) { return Atan2(x, 1); }, std::atan, 50},
        {"Atan2 round", [](float x) { return Atan2(Sin(x), Cos(x)); }, [](double x) { return x; },
         3.14f},
    };
    for (const auto& one : cases) {
        for (int i = -5000; i <= 5000; i++) {
            float x = one.reach * static_cast<float>(i) / 5000;
            double expected = one.library(x);
            ASSERT_NEAR(one.own(x), expected, 1.3e-7 * std::max(1., std::abs(expected)))
                << one.name << " of " << x;
        }
    }
}

// A compiler or processor that fails here would play a seed differently.
TEST(Maths, GivesTheSameBitsEverywhere) {
    std::uint32_t sum = 0;
    auto add = [&](float value) { sum = sum * 31 + std::bit_cast<std::uint32_t>(value); };
    for (int i = -20000; i < 20000; i++) {
        float x = static_cast<float>(i) / 1024;
        add(Sin(x * 99));
        add(Cos(x));
        add(Atan2(x, 3));
        add(Asin(x / 20));
        add(Exp(x));
        add(Exp2(x));
    }
    EXPECT_EQ(sum, 2310808464u);
}

TEST(Maths, StrangeNumbersHaveAnAnswer) {
    constexpr float Infinity = std::numeric_limits<float>::infinity();
    EXPECT_TRUE(std::isnan(Sin(Infinity)));
    EXPECT_LE(std::abs(Sin(3e38f)), 1);
    EXPECT_EQ(Exp(-Infinity), 0);
    EXPECT_EQ(Exp(1000), Infinity);
    EXPECT_EQ(Atan2(0, 0), 0);
    EXPECT_EQ(RoundHalfEven(std::nan("")), 0);
    EXPECT_GT(RoundHalfEven(1e300), 1LL << 62);
}

TEST(Maths, HalvesGoToTheEvenNumber) {
    double halves[] = {-1.5, -0.5, 0.5, 1.5, 2.5, 2.51};
    int expected[] = {-2, 0, 0, 2, 2, 3};
    for (int i = 0; i < 6; i++) {
        EXPECT_EQ(RoundHalfEven(halves[i]), expected[i]);
    }
}

TEST(Maths, RepeatGoesRoundFromBothSides) {
    EXPECT_FLOAT_EQ(Repeat(7.5f, 3), 1.5f);
    EXPECT_FLOAT_EQ(Repeat(-1, 3), 2);
}

}  // namespace engine
