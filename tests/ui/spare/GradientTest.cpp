/*
 * Runs two gradients over hand-made quads. Reshape works on the vector it is given, recolouring
 * its quads or replacing them with new ones, so the expectations read that same vector again.
 */
#include <gmock/gmock.h>

#include "ui/spare/RadialGradient.h"
#include "ui/spare/SimpleGradient.h"

namespace ui {

using engine::Colour;
using engine::Quad;
using engine::Vec2;
using testing::ElementsAre;

constexpr Colour Red{1, 0, 0}, Blue{0, 0, 1}, Clear{0, 0, 0, 0};

TEST(SimpleGradient, ColoursEachCorner) {
    SimpleGradient gradient;
    gradient.colors = {Red, Blue, Red, Blue};
    std::vector<Quad> quads(1);
    gradient.Reshape(quads);
    EXPECT_THAT(quads[0].colours, ElementsAre(Red, Blue, Red, Blue));
    // Two quads have eight corners, so the four colours given run out. The gradient fills up its
    // own list with transparent black, which the second quad then takes.
    quads.resize(2);
    gradient.Reshape(quads);
    EXPECT_THAT(quads[1].colours, ElementsAre(Clear, Clear, Clear, Clear));
    EXPECT_EQ(gradient.colors.size(), 8);
}

TEST(RadialGradient, FourPointsMakeADiamond) {
    RadialGradient gradient;
    gradient.color0 = Red;
    gradient.color1 = Blue;
    Quad whole{.corners = {{{-20, -10}, {20, -10}, {20, 10}, {-20, 10}}}};
    whole.texture = {{{0.5f, 0}, {1, 0}, {1, 1}, {0.5f, 1}}};
    std::vector<Quad> quads{whole};
    gradient.Reshape(quads);
    ASSERT_EQ(quads.size(), 4);
    // Corners are compared by distance, so that rounding in the computed points does not matter.
    auto isAt = [](Vec2 wanted) {
        return testing::Truly([=](Vec2 place) { return Distance(place, wanted) < 0.001f; });
    };
    // Each piece is a triangle stored as a quad, with its last corner doubled: the middle, a point
    // on the rim, the next point. The rim lies at half the size, 20 across and 10 up.
    EXPECT_THAT(quads[0].corners,
                ElementsAre(isAt({0, 0}), isAt({20, 0}), isAt({0, 10}), isAt({0, 10})));
    EXPECT_THAT(quads[3].corners,
                ElementsAre(isAt({0, 0}), isAt({0, -10}), isAt({20, 0}), isAt({20, 0})));
    // The texture runs from 0.5 to 1 across, so the middle gets (0.5 + 1) / 2 = 0.75.
    EXPECT_THAT(quads[0].texture, ElementsAre(isAt({0.75f, 0.5f}), isAt({1, 0.5f}),
                                              isAt({0.75f, 1}), isAt({0.75f, 1})));
    EXPECT_THAT(quads[0].colours, ElementsAre(Red, Blue, Blue, Blue));
}

}  // namespace ui
