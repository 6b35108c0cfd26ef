/*
 * Reads a small state machine and its clips from text, lets an Animator run them on an object and
 * follows it step by step. The tests set parameters, step the world and then look at the state,
 * the object's position or the notes. Changes of state happen during a step, so a parameter that
 * was just set shows its effect after the next one. The notes hold the step's number, which pins
 * down when a state was entered or left.
 */
#include "engine/motion/Animator.h"

#include <gmock/gmock.h>

#include "engine/base/Format.h"
#include "engine/data/ReadFields.h"
#include "engine/motion/ClipReader.h"
#include "engine/scene/Time.h"
#include "engine/scene/World.h"

namespace engine {

using testing::ElementsAre;

// Greets after so many steps in its state.
class GreetAfter : public StateBehaviour {
    REFLECTED(StateBehaviour)

    int steps = 0;

    // Counts anew at each entry, so a stay that was cut short leaves nothing behind for the next
    // one.
    void WhenEntered(Animator&) override { left = steps; }
    void EachStep(Animator& animator) override {
        // Hits 0 once in a stay, since the count goes on below it. With steps 0 it begins at -1
        // and no greeting comes.
        if (--left == 0) {
            animator.SetTrigger("greet");
        }
    }

private:
    int left = 0;
};

FIELDS(GreetAfter, steps)

class AnimatorTest : public testing::Test {
protected:
    void SetUp() override {
        Outline clipFile = ParseOutline(R"(
idle: loop
  turn: 0 at 0, 10 at 0.1
run: loop
  position: 0 at 0, 6 at 0.1 Linear
wave: length 0.05
)",
                                        "test.clips");
        clips = ClipReader(clipFile).Read();
        // Walk and run share the group moving, so the last change serves both of them. The change
        // to greet names no state to come from. Walk borrows the clip run and takes its speed from
        // pace.
        Outline file = ParseOutline(R"(
StateMachine
  states
    - name idle
      behaviours
        - GreetAfter steps 20
    - name walk, clip run, speedParameter pace, group moving, tag busy
    - name run, speed 2, group moving
    - name greet, clip wave
  changes
    - to greet, when greet
    - from greet, to idle, atEnd
    - from idle, to walk, when walking
    - from walk, to run, when pace>1.5
    - from moving, to idle, when !walking
  parameters
    - name pace, value 1
)",
                                    "test.asset");
        FieldReader reader(file.file, nullptr);
        reader.ReadBelow(StateMachine::StaticType(), &machine, file.lines[0]);
        SceneObject& object = world.Create("animal");
        object.Add<ClipPlayer>().clips = {clips.get()};
        animator = &object.Add<Animator>();
        animator->machine = &machine;
        // Makes a listener for one kind of event. It keeps the pointer what, which is fine for the
        // literals passed below.
        auto note = [this](const char* what) {
            return [this, what](const std::string& name) {
                notes.push_back(Format("{0} {1} {2}", Time::Step(), what, name));
            };
        };
        animator->entered.Add(animator, note("enters"));
        animator->left.Add(animator, note("leaves"));
    }

    World world;
    std::unique_ptr<Clips> clips;
    StateMachine machine;
    Animator* animator = nullptr;
    std::vector<std::string> notes;
};

TEST_F(AnimatorTest, GoesFromStateToStateAsItsFileSays) {
    world.Step();
    animator->SetBool("walking", true);
    world.Step();
    EXPECT_EQ(animator->StateTag(), "busy");
    EXPECT_FLOAT_EQ(animator->StateLength(), 0.1f);
    world.Steps(2);
    // The clip moves 6 in 0.1 seconds, which is 1 in a step at pace 1. Step 2 entered walk, steps
    // 3 and 4 moved it.
    EXPECT_EQ(animator->Object().Position().x, 2);
    // Exactly 1.5 is not more than 1.5, so it stays in walk.
    animator->SetFloat("pace", 1.5f);
    world.Steps(2);
    EXPECT_EQ(animator->Object().Position().x, 4.5f);  // the step after, the faster pace counts
    animator->SetFloat("pace", 2);
    world.Step();
    EXPECT_EQ(animator->StateSpeed(), 2);
    animator->SetBool("walking", false);
    world.Step();
    // A group is entered before its state and left after it. From walk to run the group stays, so
    // step 7 says nothing of moving.
    EXPECT_THAT(notes, ElementsAre("1 enters idle", "2 leaves idle", "2 enters moving",
                                   "2 enters walk", "7 leaves walk", "7 enters run", "8 leaves run",
                                   "8 leaves moving", "8 enters idle"));
}

TEST_F(AnimatorTest, ATriggerIsUsedOnce) {
    world.Step();
    animator->SetTrigger("greet");
    animator->ResetTrigger("greet");
    world.Step();
    EXPECT_EQ(animator->StateName(), "idle");
    animator->SetTrigger("greet");
    world.Step();
    EXPECT_EQ(animator->StateName(), "greet");
    // Wave lasts 0.05 seconds, three steps, and then atEnd leads back to idle.
    world.Steps(3);
    EXPECT_EQ(animator->StateName(), "idle");
    // Together with the single step below these are the 20 steps of GreetAfter, counted from the
    // return to idle.
    world.Steps(19);
    EXPECT_EQ(animator->StateName(), "idle");
    world.Step();  // its behaviour pulls the trigger
    EXPECT_EQ(animator->StateName(), "greet");
}

TEST_F(AnimatorTest, ANumberMayGoSoftly) {
    animator->SetFloat("pace", 0);
    animator->SetFloat("pace", 1, 0.2f);
    // Six steps are 0.1 seconds, half of the 0.2 given, so the number must be on its way but not
    // there.
    world.Steps(6);
    EXPECT_GT(animator->GetFloat("pace"), 0.2f);
    EXPECT_LT(animator->GetFloat("pace"), 0.8f);
    world.Steps(60);
    EXPECT_NEAR(animator->GetFloat("pace"), 1, 1e-3);
    EXPECT_EQ(animator->GetInt("never told"), 0);
}

}  // namespace engine
