#include <gmock/gmock.h>

#include <set>

#include "engine/motion/Animator.h"
#include "tests/engine/canvas/Easel.h"
#include "ui/anim/AnimationObjectsActivator.h"

namespace ui {

using engine::Animator;
using engine::SceneObject;

class AnimatorBehavioursTest : public testing::Test, protected engine::Easel {};

TEST_F(AnimatorBehavioursTest, SetWhatTheAnimatorKnows) {
    engine::Files::Write(folder / "Bear.asset",
                         "StateMachine\n"
                         "  states\n"
                         "    - name idle\n"
                         "      behaviours\n"
                         "        - SetBoolOnEnter variableName stands\n"
                         "        - SetBoolOnExit variableName stands, variableValue no\n"
                         "        - WaitAndSetRandomInt waitingTime 0.1, trigger act, "
                         "intParameterName variant, numberOfStates 3\n"
                         "    - name yawn, group fun\n"
                         "      behaviours\n"
                         "        - SetRandomFloat floatParameterName mood, numberOfStates 5\n"
                         "        - WaitAndSetTrigger waitingTime 0.05, trigger stop\n"
                         "  groups\n"
                         "    - name fun\n"
                         "      behaviours\n"
                         "        - SetStateMachineBool variableName busy\n"
                         "  changes\n"
                         "    - from idle, to yawn, when act\n"
                         "    - from yawn, to idle, when stop\n");
    Animator& bear = *Make("bear:\n  + Animator Bear\n").Get<Animator>();
    std::set<float> moods;
    std::set<int> variants;
    int yawns = 0;
    for (int step = 1; step <= 400; ++step) {
        std::string before = bear.StateName();
        world.Step();
        bool yawning = bear.StateName() == "yawn";
        EXPECT_EQ(bear.GetBool("busy"), yawning);
        EXPECT_EQ(bear.GetBool("stands"), !yawning);
        if (yawning && before == "idle") {
            ++yawns;
            moods.insert(bear.GetFloat("mood"));
            variants.insert(bear.GetInt("variant"));
        }
    }
    EXPECT_NEAR(yawns, 400 / (6 + 3), 10);
    EXPECT_THAT(moods, testing::ElementsAre(0, 0.25f, 0.5f, 0.75f, 1));
    EXPECT_THAT(variants, testing::ElementsAre(0, 1, 2));
}

TEST_F(AnimatorBehavioursTest, OneOfSeveralObjectsPopsUp) {
    SceneObject& scene = Make(
        "scene:\n"
        "  + AnimationObjectsActivator\n"
        "    animObjects\n"
        "      - animName hat, gObject hat, animDuration 0.1\n"
        "      - animName bow, gObject bow, animDuration 0.1\n"
        "  hat: scale 2\n"
        "  bow:\n");
    SceneObject& hat = *scene.Child("hat");
    SceneObject& bow = *scene.Child("bow");
    auto& activator = *scene.Get<AnimationObjectsActivator>();
    EXPECT_FALSE(hat.IsOn() || bow.IsOn());
    activator.SetActiveObject("hat", true);
    world.Steps(6);
    EXPECT_EQ(hat.Scale().x, 2);
    activator.SetActiveObject("bow", true);
    world.Steps(3);
    EXPECT_LT(hat.Scale().x, 2);
    activator.SetActiveObject("hat", true);  // back before it has gone
    world.Steps(6);
    EXPECT_TRUE(hat.IsOn());
    EXPECT_EQ(hat.Scale().x, 2);
    EXPECT_FALSE(bow.IsOn());
    activator.SetActiveObject("nobody", true);
    world.Steps(6);
    EXPECT_FALSE(hat.IsOn());
}

}  // namespace ui
