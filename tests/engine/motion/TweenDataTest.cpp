/*
 * Builds small scenes from text and checks how the tweens described in them run, first as
 * components that are woken by an id, then as named clips. Make() parses the text, reads a
 * template from it and makes the panel; the test then drives the world and compares scale, angles
 * and position. A step is a sixtieth of a second, so 0.1 seconds are 6 steps.
 */
#include <gmock/gmock.h>

#include "engine/data/ReadFields.h"
#include "engine/motion/TweenAnimation.h"
#include "engine/motion/TweenClips.h"
#include "engine/scene/Template.h"
#include "engine/scene/World.h"

namespace engine {

class TweenDataTest : public testing::Test {
protected:
    SceneObject& Make(const char* text) {
        outline = ParseOutline(text, "test.scene");
        scene = Template::Read(outline);
        return scene->Make();
    }

    World world;
    Outline outline;
    std::unique_ptr<Template> scene;
};

TEST_F(TweenDataTest, AnAnimationWaitsForItsId) {
    SceneObject& panel = Make(R"(
panel: TweenAnimation open, property scale, from 0, to 2, seconds 0.1, ease Linear
  + TweenAnimation close, property turn, to 30, seconds 0.1, delay 0.1, doNotWait
  label:
)");
    world.Steps(5);
    EXPECT_EQ(panel.Scale(), Vec3(1, 1, 1));
    // The 5 steps before this moved nothing. The restart sets x and y to the from value at once,
    // before another step runs.
    Tween::RestartAll(panel, "open");
    EXPECT_EQ(panel.Scale(), Vec3(0, 0, 1));
    world.Steps(3);
    EXPECT_EQ(panel.Scale(), Vec3(1, 1, 1));
    EXPECT_TRUE(panel.Get<TweenAnimation>()->tween.IsPlaying());
    Tween::RestartAll(panel, "close");
    // The delay takes 6 steps and the turn 6 more; meanwhile open finishes the 3 steps it had
    // left.
    world.Steps(12);
    EXPECT_EQ(panel.Angles(), Vec3(0, 0, 30));
    EXPECT_EQ(panel.Scale(), Vec3(2, 2, 1));
}

TEST_F(TweenDataTest, AClipMovesSeveralObjects) {
    SceneObject& panel = Make(R"(
panel: at 0 0
  + TweenClips
    clips
      - name open
        elements
          - property scale, from 0, to 1, seconds 0.1
          - target label, property position, to 30 40, seconds 0.1, pin 1
          - join, seconds 0.2, done Play close
      - name close
        elements
          - property scale, to 0, seconds 0.1
  label: at 10 10
)");
    TweenClips& clips = *panel.Get<TweenClips>();
    SceneObject& label = *panel.Child("label");
    clips.Play("open");
    EXPECT_EQ(panel.Scale(), Vec3(0, 0, 1));
    // The joined element starts together with the second one and outlasts it, so the clip takes
    // 0.1 + 0.2 seconds, which is 18 steps.
    EXPECT_FLOAT_EQ(clips.clips[0].tween.Duration(), 0.3f);
    world.Steps(18);
    EXPECT_EQ(label.Position(), Vec3(30, 40));
    EXPECT_EQ(panel.Scale(), Vec3(1, 1, 1));
    world.Steps(6);  // its last element has started the other clip
    EXPECT_EQ(panel.Scale(), Vec3(0, 0, 1));
    EXPECT_FALSE(clips.IsPlaying());
}

}  // namespace engine
