#include "ui/anim/TweenHelper.h"

#include <gmock/gmock.h>

#include "engine/canvas/Image.h"
#include "engine/scene/World.h"

namespace ui {

using engine::SceneObject;
using engine::Vec3;
using testing::ElementsAre;

TEST(TweenMoveCurveSet, TurnsAndStretchesWithTheWay) {
    TweenMoveCurveSet arc{{{0, 0}, {0.5f, 0.5f}, {1, 0}}};
    struct Case {
        Vec3 start, end, middle;
    };
    for (auto [start, end, middle] : {Case{{0, 0}, {10, 0}, {5, 5}},
                                      {{0, 0}, {0, 10}, {-5, 5}},
                                      {{1, 1}, {1, 1}, {1, 1}},
                                      {{0, 0}, {0, 10, 4}, {-5, 5, 2}},
                                      {{0, 0, 1}, {0, -10, 4}, {5, -5, 1}}}) {
        std::vector<Vec3> points = arc.BuildPathByAnimationCurves(start, end);
        ASSERT_EQ(points.size(), 3);
        EXPECT_EQ(points[0], start);
        EXPECT_EQ(points[1], middle) << end.x << " " << end.y << " " << end.z;
    }
    TweenMoveCurveSet straight{{{0, 3}}};
    EXPECT_THAT(straight.BuildPathByAnimationCurves({1, 2}, {3, 4}),
                ElementsAre(Vec3(1, 2), Vec3(3, 4)));
}

class TweenHelperTest : public testing::Test {
protected:
    TweenHelperTest() {
        TweenAnimationSet fly{.id = "fly", .duration = 0.1f, .delay = 0.05f};
        fly.pathType = engine::PathKind::Linear;
        fly.easeType = engine::Ease::Linear;
        fly.scale.curveX = {{0, 1, 0, 2}, {1, 3, 2, 0}};
        fly.alpha = {{0, 1}, {1, 0}};
        TweenAnimationSet other = fly;
        other.duration = 100;
        helper.sets = {fly, other};
    }

    engine::World world;
    TweenHelper helper;
    engine::Image& gift = world.Create("gift").Add<engine::Image>();
    TweenTargets targets{.transform = &gift.Object(), .graphic = &gift};
};

TEST_F(TweenHelperTest, MovesScalesAndFadesTheFirstOfThatName) {
    engine::Tween tween = helper.Play("fly", targets, {0, 0}, {60, 0});
    EXPECT_FLOAT_EQ(tween.Duration(), 0.15f);
    world.Steps(3 + 3);
    EXPECT_EQ(gift.Object().WorldPosition(), Vec3(30, 0));
    EXPECT_FLOAT_EQ(gift.colour.a, 0.5f);
    EXPECT_EQ(gift.colour.r, 1);
    world.Steps(3);
    EXPECT_EQ(gift.Object().WorldPosition(), Vec3(60, 0));
    EXPECT_EQ(gift.Object().Scale(), Vec3(3, 1, 1));
    EXPECT_EQ(gift.colour.a, 0);
}

TEST_F(TweenHelperTest, TakesTheCallersDurationEvenZero) {
    EXPECT_FLOAT_EQ(helper.Play("fly", targets, {}, {}, 0.5f).Duration(), 0.55f);
    EXPECT_FLOAT_EQ(helper.Play("fly", targets, {}, {}, 0).Duration(), 0.05f);
    EXPECT_FALSE(helper.Play("Fly", targets, {}, {}).Exists());
}

}  // namespace ui
