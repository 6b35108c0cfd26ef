/*
 * Checks the shapes of motion without a world: eases, curves, gradients, paths and springs are
 * asked for single values. Most expected numbers can be worked out by hand from a few keys or
 * points. The rest are rules that hold along the way, such as an even speed or no swinging over.
 * Empty and degenerate input is asked too, since it must give a plain value instead of a division
 * by zero.
 */
#include "engine/motion/Curve.h"

#include <gmock/gmock.h>

#include "engine/motion/Ease.h"
#include "engine/motion/Gradient.h"
#include "engine/motion/Path.h"
#include "engine/motion/Spring.h"

namespace engine {

TEST(Ease, GoesTheWayItsNameSays) {
    struct Case {
        Ease ease;
        float quarter, half, threeQuarters;
    };
    // Unset goes the way of a quadratic ease out: 1 - 0.75 * 0.75 = 0.4375. Flash goes up, down
    // and up in thirds, so 0.5 is 1.5 thirds along and halfway down again.
    for (const Case& one :
         {Case{Ease::Unset, 0.4375f, 0.75f, 0.9375f}, Case{Ease::Linear, 0.25f, 0.5f, 0.75f},
          Case{Ease::InSine, 0.0761205f, 0.2928932f, 0.6173166f},
          Case{Ease::InOutQuad, 0.125f, 0.5f, 0.875f},
          Case{Ease::OutCubic, 0.578125f, 0.875f, 0.984375f},
          Case{Ease::InExpo, 0.0055243f, 0.03125f, 0.1767767f},
          Case{Ease::OutCirc, 0.6614378f, 0.8660254f, 0.9682458f},
          Case{Ease::OutElastic, 0.9116117f, 1.015625f, 1.0055243f},
          Case{Ease::InBack, -0.0641366f, -0.0876975f, 0.1825903f},
          Case{Ease::OutBounce, 0.4726563f, 0.765625f, 0.9726563f},
          Case{Ease::Flash, 0.75f, 0.5f, 0.25f}}) {
        EXPECT_NEAR(Evaluate(one.ease, 0.25f), one.quarter, 1e-5) << static_cast<int>(one.ease);
        EXPECT_NEAR(Evaluate(one.ease, 0.5f), one.half, 1e-5) << static_cast<int>(one.ease);
        EXPECT_NEAR(Evaluate(one.ease, 0.75f), one.threeQuarters, 1e-5)
            << static_cast<int>(one.ease);
    }
    EXPECT_EQ(static_cast<int>(Ease::InOutBounce), 31);
    EXPECT_EQ(static_cast<int>(Ease::InOutFlash), 35);
}

TEST(Ease, BeginsAndEndsWithoutAJump) {
    for (int ease = 0; ease <= 37; ++ease) {
        // The room of 0.01 is needed: an exponential ease in begins at 2^-10, about 0.001, and not
        // at 0. At 1 the result must be exact, so that a motion ends where it should.
        EXPECT_NEAR(Evaluate(Ease(ease), 1e-6f), 0, 0.01) << ease;
        EXPECT_NEAR(Evaluate(Ease(ease), 1 - 1e-6f), 1, 0.01) << ease;
        EXPECT_EQ(Evaluate(Ease(ease), 1), 1) << ease;
    }
}

TEST(Curve, GoesSmoothlyThroughItsKeysAndStaysLevelOutside) {
    // The middle key has time 0.5, value 1, slope 0 coming in and slope 2 going out. Halfway to
    // the last key that gives 0.5 from the values and 0.125 * 0.5 * 2 from the slope, so 0.625.
    Curve curve{{0, 0}, {0.5f, 1, 0, 2}, {1, 0}};
    for (auto [time, value] : {std::pair(-1.f, 0.f),
                               {0.25f, 0.5f},
                               {0.5f, 1.f},
                               {0.75f, 0.625f},
                               {1.f, 0.f},
                               {9.f, 0.f}}) {
        EXPECT_FLOAT_EQ(curve.At(time), value) << time;
    }
    EXPECT_EQ(Curve().At(0.5f), 0);
    // A single key holds its value before and after its time.
    EXPECT_EQ((Curve{{0.5f, 3}}).At(0), 3);
}

TEST(Gradient, BlendsOrJumps) {
    // Colour and alpha have keys of their own. At 0.25 the colour is halfway to its second key,
    // while alpha has gone a quarter of its way from 1 to 0.
    Gradient gradient{{{0, {0, 0, 0}}, {0.5f, {1, 0, 0}}, {1, {1, 1, 0}}}, {{0, 1}, {1, 0}}};
    EXPECT_EQ(gradient.At(0.25f), (Colour{0.5f, 0, 0, 0.75f}));
    EXPECT_EQ(gradient.At(2), (Colour{1, 1, 0, 0}));
    gradient.mode = GradientMode::Fixed;
    // Fixed takes the next key's value without blending: red from 0.5 and alpha 0 from 1. A time
    // exactly on a key takes that key.
    EXPECT_EQ(gradient.At(0.25f), (Colour{1, 0, 0, 0}));
    EXPECT_EQ(gradient.At(0.5f), (Colour{1, 0, 0, 0}));
    EXPECT_EQ(Gradient().At(0.5f), Colour());
}

TEST(Path, IsWalkedAtAnEvenSpeed) {
    Path corner(PathKind::Linear, {{0, 0}, {3, 0}, {3, 1}});
    EXPECT_FLOAT_EQ(corner.Length(), 4);
    // Half of the length 4 is 2 along the first side, not the middle point. A share above 1 stays
    // at the end.
    EXPECT_EQ(corner.At(0.5f), Vec3(2, 0));
    EXPECT_EQ(corner.At(2), Vec3(3, 1));
    EXPECT_NEAR(corner.Direction(1).y, 1, 1e-3);

    for (PathKind kind : {PathKind::CatmullRom, PathKind::CubicBezier}) {
        Path path(kind, {{0, 0}, {0, 4}, {10, 4}, {10, 0}, {10, -5}});
        EXPECT_EQ(path.At(0), Vec3(0, 0));
        EXPECT_EQ(path.At(1), Vec3(10, -5));
        for (int i = 1; i <= 20; ++i) {
            float step = Distance(path.At((i - 1) / 20.f), path.At(i / 20.f));
            // The points lie 4, 10, 4 and 5 apart, so going evenly from point to point would not
            // do. Each twentieth of the path may be off by a tenth of itself.
            EXPECT_NEAR(step, path.Length() / 20, path.Length() / 200) << i;
        }
    }
    Path through(PathKind::CatmullRom, {{0, 0}, {1, 1}, {2, 0}});
    EXPECT_NEAR(Distance(through.At(0.5f), {1, 1}), 0, 1e-3);

    // No point, one point, and two in the same place: these paths have no length and so no
    // direction.
    for (const std::vector<Vec3>& points : {std::vector<Vec3>{}, {{1, 1}}, {{1, 1}, {1, 1}}}) {
        Path nowhere(PathKind::CatmullRom, points);
        EXPECT_EQ(nowhere.At(0.5f), points.empty() ? Vec3() : points[0]);
        EXPECT_EQ(nowhere.Direction(0.5f), Vec3());
    }
}

TEST(Spring, ArrivesWithoutSwingingOverAndKeepsItsSpeed) {
    Spring<float> spring{0, 0, 0.3f};
    float before = 0;
    for (int i = 0; i < 60; ++i) {
        float now = spring.Follow(10, 1 / 60.f);
        EXPECT_GE(now, before);
        EXPECT_LE(now, 10);
        before = now;
    }
    EXPECT_NEAR(before, 10, 0.1);
    // However long the steps are, it is in the same place.
    Spring<Vec2> fine{{0, 1}, {5, 0}, 0.5f};
    Spring<Vec2> coarse = fine;
    fine.Follow({1, 1}, 0.05f);
    fine.Follow({1, 1}, 0.05f);
    coarse.Follow({1, 1}, 0.1f);
    EXPECT_NEAR(fine.value.x, coarse.value.x, 1e-5);
    EXPECT_NEAR(fine.speed.x, coarse.speed.x, 1e-4);
}

}  // namespace engine
