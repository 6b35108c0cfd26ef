/*
 * Checks delayed and repeated calls, calls that follow a wait or a routine, a queue that limits
 * how many routines run at once, and the life of a singleton. Notes carry the number of the step
 * in which they were made, so an expectation such as 3c gives both the time and the order. At 60
 * steps a second, 0.05 seconds are three steps.
 */
#include "core/util/InvokeHelper.h"

#include <gmock/gmock.h>

#include "core/spare/CoroutineQueue.h"
#include "engine/scene/Time.h"
#include "engine/scene/World.h"

namespace core {

using engine::Routine;
using testing::ElementsAre;

class InvokeHelperTest : public testing::Test {
protected:
    std::function<void()> Note(std::string what) {
        // The step is read when the note is made and not when the function is created.
        return [this, what] { notes.push_back(std::to_string(engine::Time::Step()) + what); };
    }

    engine::World world;
    std::vector<std::string> notes;
};

TEST_F(InvokeHelperTest, CallsTheLatestFirstAndNeverAtOnce) {
    InvokeHelper::Invoke(Note("a"), 0);
    InvokeHelper::Invoke(Note("b"), 0);
    InvokeHelper::Invoke(Note("c"), 0.05f);
    InvokeHelper::Invoke([this](int n) { notes.push_back("n" + std::to_string(n)); }, 7, 0.1f);
    EXPECT_TRUE(notes.empty());
    world.Steps(6);
    // A delay of 0 waits for the next step. Of two calls due in the same step, the one asked for
    // later goes first.
    EXPECT_THAT(notes, ElementsAre("1b", "1a", "3c", "n7"));
}

TEST_F(InvokeHelperTest, RepeatsUntilStoppedAndStandsStillWithTheGame) {
    int id = InvokeHelper::Invoke(Note("tick"), 0.05f, Repeat::Again);
    world.Steps(6);
    // At scale 0 steps are still counted but no game time passes. Steps 7 to 66 bring no tick, and
    // the next comes three steps later, at 69.
    engine::Time::SetScale(0);
    world.Steps(60);
    engine::Time::SetScale(1);
    world.Steps(3);
    // An id that nobody has is ignored.
    InvokeHelper::StopRepeatedInvoke(id + 1000);
    InvokeHelper::StopRepeatedInvoke(id);
    world.Steps(10);
    EXPECT_THAT(notes, ElementsAre("3tick", "6tick", "69tick"));
}

TEST_F(InvokeHelperTest, ACallMayStopAnotherAndItself) {
    // Declared ahead because the action reads both ids through references when it runs.
    int first = 0, second = 0;
    first = InvokeHelper::Invoke(Note("first"), 0.05f, Repeat::Again);
    second = InvokeHelper::Invoke(
        [&] {
            Note("second")();
            // Both are due in step 3 and second goes first, so first is stopped before it was ever
            // called.
            InvokeHelper::StopRepeatedInvoke(first);
            InvokeHelper::StopRepeatedInvoke(second);
            InvokeHelper::Invoke(Note("third"), 0);
        },
        0.05f, Repeat::Again);
    world.Steps(12);
    EXPECT_THAT(notes, ElementsAre("3second", "4third"));
}

TEST_F(InvokeHelperTest, ACallThatThrowsEndsAlone) {
    InvokeHelper::Invoke(Note("a"), 0);
    // Asked for last and thus called first: the exception is written to stderr, and the older call
    // still runs in the same step.
    InvokeHelper::Invoke([] { throw std::runtime_error("as told"); }, 0);
    testing::internal::CaptureStderr();
    world.Step();
    EXPECT_THAT(testing::internal::GetCapturedStderr(), testing::HasSubstr("as told"));
    EXPECT_THAT(notes, ElementsAre("1a"));
}

// The parameters are taken by value, so the routine keeps its own copies while it waits. The body
// does not begin until the routine is started.
Routine Last(std::function<void()> begin, float seconds) {
    begin();
    co_await engine::Seconds(seconds);
}

TEST_F(InvokeHelperTest, CallsAfterWaitsAndRoutines) {
    InvokeHelper::Invoke(Note("end"), engine::EndOfStep());
    InvokeHelper::Invoke(Note("after"), Last(Note("begin"), 0.05f));
    // Without a function the routine still runs, and nothing follows it.
    InvokeHelper::Invoke(nullptr, Last(Note("begin"), 0.05f));
    world.Steps(4);
    EXPECT_THAT(notes, ElementsAre("0begin", "0begin", "1end", "3after"));
}

TEST_F(InvokeHelperTest, AQueueRunsOnlySoManyAtOnce) {
    InvokeHelper& host = InvokeHelper::CreateInstance(true);
    CoroutineQueue queue(2, [&](Routine routine) { return std::move(routine).StartOn(host); });
    for (const char* name : {"a", "b", "c", "d", "e"}) {
        queue.Run(Last(Note(name), 0.05f));
    }
    world.Steps(7);
    // a and b fill both places until step 3. c and d, though created at step 0, begin when those
    // are free, and e begins at step 6.
    EXPECT_THAT(notes, ElementsAre("0a", "0b", "3c", "3d", "6e"));
    EXPECT_THROW(CoroutineQueue(0, nullptr), std::invalid_argument);
}

class Lonely : public MonoSingleton<Lonely> {
    REFLECTED(MonoSingleton<Lonely>)
    int inits = 0;
    void Init() override { ++inits; }
};
FIELDS(Lonely)

TEST(MonoSingletonTest, TheFirstStaysALaterOneGoesWithItsObject) {
    {
        engine::World world;
        EXPECT_EQ(Lonely::Instance(), nullptr);
        Lonely& lonely = Lonely::CreateInstance(true);
        EXPECT_EQ(&Lonely::CreateInstance(true), &lonely);
        EXPECT_EQ(lonely.Object().Name(), "Lonely");
        engine::Ref<engine::SceneObject> other = &world.Create("other");
        // The later instance takes its whole object with it: the Ref is empty at once, and Init
        // was not called.
        Lonely& duplicate = other->Add<Lonely>();
        EXPECT_EQ(other, nullptr);
        EXPECT_EQ(duplicate.inits, 0);
        EXPECT_EQ(lonely.inits, 1);
        world.Step();
        EXPECT_EQ(Lonely::Instance(), &lonely);
        lonely.Object().Destroy();
        EXPECT_FALSE(Lonely::HasInstance());
        EXPECT_NE(&Lonely::CreateInstance(false), nullptr);
    }
    // The end of the world has removed the last instance too.
    EXPECT_FALSE(Lonely::HasInstance());
}

}  // namespace core
