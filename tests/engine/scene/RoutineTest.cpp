/*
 * Checks when routines run, wait, resume and end, by the step number in front of each note.
 * Walker's coroutines write to one static list, which the fixture clears before each test. A
 * routine does nothing until Start(), which runs it to its first wait inside the call; the world's
 * steps carry it on from there. Several tests clear the list after starting so that just the later
 * notes are compared.
 */
#include "engine/scene/Routine.h"

#include <gmock/gmock.h>

#include "engine/scene/Time.h"
#include "engine/scene/World.h"

namespace engine {

using testing::ElementsAre;

class Walker : public Component {
    REFLECTED(Component)

    static inline std::vector<std::string> notes;
    bool ready = false;
    Ref<Walker> other;
    RoutineHandle running;

    static void Note(const std::string& what) {
        notes.push_back(std::to_string(Time::Step()) + " " + what);
    }

    // The name is taken by value because the coroutine needs it again after its waits, when a
    // caller's temporary would be gone. With 0 steps it arrives without waiting.
    Routine Walk(std::string name, int steps) {
        Note(name + " sets out");
        for (int i = 0; i < steps; ++i) {
            co_await NextStep();
        }
        Note(name + " arrives");
    }

    Routine WalkBoth() {
        co_await Walk("first", 0);
        // Starts once the first walk has ended, in the same step if that one did not wait.
        co_await Walk("second", 2);
        Note("both done");
    }

    Routine Each() {
        co_await Seconds(0);
        Note("no time");
        co_await Seconds(0.05);
        Note("0.05 s");
        co_await EndOfStep();
        Note("end");
        co_await EndOfStep();
        Note("next end");
        co_await Until([this] { return ready; });
        Note("ready");
    }

    Routine FollowOther() {
        co_await other->Walk("other", 5);
        Note("goes on");
    }

    Routine WaitForHandle(RoutineHandle handle) {
        co_await handle;
        Note("saw the end");
    }

    Routine StopSelf() {
        running.Stop();
        Note("still here");
        co_await NextStep();
        Note("never");
    }

    Routine Fail() {
        co_await NextStep();
        throw std::runtime_error("as told");
    }

    Routine SurviveFailure() {
        co_await Fail();
        Note("survived");
    }
};
FIELDS(Walker)

class RoutineTest : public testing::Test {
protected:
    // The list is static and would still hold the notes of the test before.
    RoutineTest() { Walker::notes.clear(); }

    World world;
    // Held by Refs, as some tests destroy these objects while the fixture still names them.
    Ref<Walker> walker = &world.Create("walker").Add<Walker>();
    Ref<Walker> other = &world.Create("other").Add<Walker>();
    std::vector<std::string>& notes = Walker::notes;
};

TEST_F(RoutineTest, RunsToItsFirstWaitInsideTheCall) {
    world.Step();
    walker->WalkBoth().Start();
    EXPECT_THAT(notes, ElementsAre("1 first sets out", "1 first arrives", "1 second sets out"));
    world.Steps(2);
    EXPECT_THAT(notes, ElementsAre("1 first sets out", "1 first arrives", "1 second sets out",
                                   "3 second arrives", "3 both done"));
}

TEST_F(RoutineTest, NoWaitButTheEndOfTheStepEndsInItsOwnStep) {
    walker->Each().Start();
    walker->ready = true;
    world.Steps(8);
    // Seconds(0) still waits for the next step, and 0.05 seconds are 3 more, up to step 4. The
    // first EndOfStep() ends within that step and the second in the next. Until() is not asked
    // before step 6, although its condition has been true from the start.
    EXPECT_THAT(notes, ElementsAre("1 no time", "4 0.05 s", "4 end", "5 next end", "6 ready"));
}

TEST_F(RoutineTest, ResumesInTheOrderOfStarting) {
    walker->Walk("a", 2).Start();
    other->Walk("b", 1).Start();
    walker->Walk("c", 2).Start();
    notes.clear();
    world.Steps(2);
    // The shorter wait ends first. In step 2, a and c are both due and go on in the order they
    // were started, not grouped by object.
    EXPECT_THAT(notes, ElementsAre("1 b arrives", "2 a arrives", "2 c arrives"));
}

TEST_F(RoutineTest, GoesOnWhenTheAwaitedOnesObjectDies) {
    walker->other = other;
    walker->FollowOther().Start();
    world.Step();
    other->Object().Destroy();
    world.Steps(3);
    // The walk would have lasted 5 steps. Its object's end cuts it off without an arrival, and the
    // caller goes on in step 3.
    EXPECT_THAT(notes, ElementsAre("0 other sets out", "3 goes on"));
}

TEST_F(RoutineTest, WhatItAwaitedGoesOnWhenTheCallerDies) {
    walker->other = other;
    walker->FollowOther().Start();
    world.Step();
    walker->Object().DestroyNow();
    world.Steps(6);
    // The awaited walk belongs to the other object, so it reaches its end in step 5, and nobody is
    // left to go on after it.
    EXPECT_THAT(notes, ElementsAre("0 other sets out", "5 other arrives"));
}

TEST_F(RoutineTest, EndsWhenItsObjectIsSwitchedOff) {
    RoutineHandle handle = walker->Walk("a", 1).Start();
    walker->Object().SetActive(false);
    EXPECT_FALSE(handle.IsRunning());
    // Switching the object on again does not bring the routine back.
    walker->Object().SetActive(true);
    world.Steps(3);
    EXPECT_THAT(notes, ElementsAre("0 a sets out"));
}

TEST_F(RoutineTest, SeveralWaitForOneAndGoOnInItsLastStep) {
    // An empty handle counts as ended, yet the wait for it still lasts until the next step.
    other->WaitForHandle(RoutineHandle()).Start();
    RoutineHandle handle = walker->Walk("a", 2).Start();
    other->WaitForHandle(handle).Start();
    walker->WaitForHandle(handle).Start();
    notes.clear();
    world.Steps(3);
    EXPECT_THAT(notes,
                ElementsAre("1 saw the end", "2 a arrives", "2 saw the end", "2 saw the end"));
}

TEST_F(RoutineTest, StoppedFromInsideItFinishesItsStretch) {
    walker->running = walker->StopSelf().Start();
    notes.clear();
    // Made now but not started, so it writes nothing during the two steps that follow.
    Routine again = walker->StopSelf();
    world.Steps(2);
    // Start() runs the body up to its first wait before the new handle is assigned, so Stop() in
    // there meets the earlier handle.
    walker->running = std::move(again).Start();
    world.Steps(2);
    // The first call had no handle yet to stop itself with; the second one stopped the first.
    EXPECT_THAT(notes, ElementsAre("1 never", "2 still here", "3 never"));
}

TEST_F(RoutineTest, AnExceptionEndsItAloneAndItsCallerGoesOn) {
    testing::internal::CaptureStderr();
    walker->SurviveFailure().Start();
    world.Steps(2);
    EXPECT_THAT(testing::internal::GetCapturedStderr(),
                testing::HasSubstr("scene/walker ended: as told"));
    // The failure in step 1 goes to the error output and not to the caller, which goes on in that
    // same step.
    EXPECT_THAT(notes, ElementsAre("1 survived"));
}

TEST_F(RoutineTest, OneNeverStartedLeavesNothingBehind) {
    {
        Routine forgotten = walker->Walk("a", 1);
    }
    world.Step();
    EXPECT_TRUE(notes.empty());
}

}  // namespace engine
