#include <gmock/gmock.h>

#include "engine/motion/Particles.h"
#include "engine/motion/Trail.h"
#include "engine/scene/Time.h"
#include "tests/engine/canvas/Easel.h"
#include "ui/effects/DestroyObjectByTimer.h"
#include "ui/effects/Effect.h"
#include "ui/effects/GeneratedMesh.h"
#include "ui/spare/SepiaEffectController.h"
#include "ui/spare/UITrailHelper.h"

namespace ui {

using engine::Particles;
using engine::SceneObject;
using engine::Vec2;
using testing::ElementsAre;

class EffectsTest : public testing::Test, protected engine::Easel {
protected:
    // What data would call.
    static void Call(SceneObject& object, const char* method, engine::Value value = {}) {
        for (auto& component : object.Components()) {
            engine::WiredCall call{component.get(), nullptr, 0, value};
            call.method = component->GetType().FindMethod(method, call.offset);
            if (call.method) {
                call({});
                return;
            }
        }
        FAIL() << method;
    }

    // The steps in which new particles come.
    std::vector<int> Bursts(Particles& particles, int steps) {
        std::vector<int> bursts;
        for (int step = 1; step <= steps; ++step) {
            particles.all.clear();
            world.Step();
            if (!particles.all.empty()) {
                bursts.push_back(step);
            }
        }
        return bursts;
    }
};

TEST_F(EffectsTest, ParticlesAppearInTurns) {
    SceneObject& scene = Make(
        "scene:\n"
        "  + ParticleSequenceSwitcher components one two\n"
        "  sparks: Particles ui/star, playAtOnce no\n"
        "  one:\n"
        "    + ParticleSequence sparks\n"
        "      sequence\n"
        "        - delay 0.5\n"
        "          emitParams\n"
        "            - position 1 2, color #ff0000, size 7, life 9\n"
        "        - delay 1\n"
        "          emitParams\n"
        "            - position 3 4\n"
        "            - position 5 6\n"
        "  two:\n"
        "    + ParticleSequence sparks\n"
        "      sequence\n"
        "        - delay 0.1\n"
        "          emitParams\n"
        "            - position 0 0\n");
    Particles& sparks = *scene.Child("sparks")->Get<Particles>();
    EXPECT_THAT(Bursts(sparks, 130), ElementsAre(30, 90, 120));
    Call(scene, "Switch");
    EXPECT_THAT(Bursts(sparks, 15), ElementsAre(6, 12));
    Call(scene, "Switch");
    world.Steps(30);
    engine::Particle& red = sparks.all.back();
    EXPECT_EQ(red.place, engine::Vec3(1, 2));
    EXPECT_EQ(red.colour, (engine::Colour{1, 0, 0}));
    EXPECT_EQ(std::max(red.size.x, red.size.y), 7);
    EXPECT_EQ(red.life, 9);
}

TEST_F(EffectsTest, BurstsComeInARhythmUntilTheirTimeIsOver) {
    SceneObject& scene = Make(
        "scene: Particles ui/star, playAtOnce no, life 0.3\n"
        "  + ParticleSystemEmmiter scene, emisionCount 2, duration 0.25, emitPause 0.1, OnDestroy "
        "done.DestroyObject 0\n"
        "  done:\n"
        "    + DestroyObjectByTimer\n");
    Particles& particles = *scene.Get<Particles>();
    engine::Ref<SceneObject> done = scene.Child("done");
    EXPECT_THAT(Bursts(particles, 18), ElementsAre(1, 7, 13));
    EXPECT_TRUE(done);
    Call(scene, "Reset");
    EXPECT_THAT(Bursts(particles, 40), ElementsAre(7, 13));
    EXPECT_FALSE(done);
}

TEST_F(EffectsTest, PartsOfAnEffectEndSoftly) {
    SceneObject& scene = Make(
        "scene:\n"
        "  + Effect effectParts sparks tail\n"
        "  sparks: Particles ui/star, loop, rate 60, life 0.1\n"
        "    + StopParticleEmitterEffectPart sparks\n"
        "    + DestroyParticleAfterPlay\n"
        "  tail: Trail\n"
        "    + StopTrailEffectPart tail\n");
    engine::Ref<SceneObject> sparks = scene.Child("sparks");
    world.Steps(30);
    scene.Get<Effect>()->Call<EffectPart>([](EffectPart& part) { part.Stop(0.2f); });
    EXPECT_EQ(scene.Child("tail")->Get<engine::Trail>()->seconds, 0.2f);
    world.Steps(5);
    EXPECT_TRUE(sparks);
    world.Steps(5);
    EXPECT_FALSE(sparks);
}

TEST_F(EffectsTest, WhatHasATrailIsDrawnAboveOthers) {
    SceneObject& scene = Make(
        "scene: Canvas\n"
        "  star: size 10\n"
        "    + UITrailHelper trail tail, parent star\n"
        "      canvasData yes Default 7\n"
        "    tail: off\n");
    SceneObject& star = *scene.Child("star");
    auto& helper = *star.Get<UITrailHelper>();
    helper.UpdateTrail(true);
    EXPECT_TRUE(star.Child("tail")->IsOn());
    ASSERT_TRUE(star.Get<engine::Canvas>());
    EXPECT_EQ(star.Get<engine::Canvas>()->order, 7);
    helper.UpdateTrail(false);
    helper.UpdateTrail(false);
    EXPECT_FALSE(star.Child("tail")->IsOn());
    EXPECT_FALSE(star.Get<engine::Canvas>());
}

TEST_F(EffectsTest, NumbersOfAPicturesEffectRunInALoop) {
    SceneObject& scene = Make(
        "scene: Image ui/star\n  + AnimatedMaterial _Power, _from 0, _to 1, _duration 2, _delay "
        "1\n");
    auto& material = scene.Get<engine::Image>()->material;
    for (auto [step, value] : {std::pair(60, 0.5f), {150, 0}, {210, 0.25f}}) {
        world.Steps(step - engine::Time::Step());
        EXPECT_FLOAT_EQ(material.Number("_Power"), value) << step;
    }
}

TEST_F(EffectsTest, PicturesTurnBrownAndBack) {
    SceneObject& scene = Make(
        "scene:\n"
        "  + SepiaEffectController _autoApply, _intensity 0.8\n"
        "  one: Image ui/star\n");
    auto& material = scene.Child("one")->Get<engine::Image>()->material;
    EXPECT_EQ(material.effect, "sepia");
    EXPECT_EQ(material.Number("_SepiaIntensity"), 0.8f);
    scene.Get<SepiaEffectController>()->SetApplied(false);
    EXPECT_EQ(material.Number("_SepiaIntensity"), 0);
    EXPECT_GT(material.Number("_SepiaR"), 0);
}

TEST(GeneratedMesh, FollowsTheGround) {
    GeneratedMesh tile;
    tile.height = 2;
    tile.width = 4;
    EXPECT_THAT(tile.GenerateMesh(),
                ElementsAre(Vec2(0, 0), Vec2(1, 0.5f), Vec2(3, -0.5f), Vec2(2, -1)));
}

}  // namespace ui
