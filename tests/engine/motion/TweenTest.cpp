/*
 * Drives tweens and sequences through a world of fixed steps and compares the place of one object,
 * and the notes of one listener, with lists worked out by hand. A test starts its tweens on the
 * fixture's object, Places() runs the steps and records x after each, and TweenListener writes
 * down callbacks with their step number. Sixty steps make a second, so 0.05 seconds are 3 steps
 * and 0.1 seconds are 6. Values set by a restart or by Complete() are checked without a step in
 * between, because they must hold as soon as the call returns.
 */
#include "engine/motion/Tween.h"

#include <gmock/gmock.h>

#include "engine/base/Format.h"
#include "engine/base/Random.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Image.h"
#include "engine/motion/Sequence.h"
#include "engine/scene/RectTransform.h"
#include "engine/scene/Routine.h"
#include "engine/scene/Time.h"
#include "engine/scene/World.h"

namespace engine {

using testing::ElementsAre;
using testing::FloatNear;
using testing::IsEmpty;
using testing::Pointwise;

// Notes what it is told, with the step in which that was.
class TweenListener : public Component {
    REFLECTED(Component)

    std::vector<std::string> notes;
    float level = 0;
    int coins = 0;
    // The tween that Again() restarts; a test has to set it before the first completion.
    Tween kept;

    void Note(const std::string& what) { notes.push_back(Format("{0} {1}", Time::Step(), what)); }
    void Started() { Note("started"); }
    void Completed() { Note("completed"); }
    // Restarts a tween from inside its own completion. The note is written before the count is
    // checked, so the third call finds 3 notes and lets the tween end.
    void Again() {
        Note("again");
        if (notes.size() < 3) {
            kept.Restart();
        }
    }

    // The handle is taken by value, so the coroutine keeps its own copy while it is suspended.
    Routine Follow(Tween tween) {
        co_await tween;
        Note("went on");
    }
};

FIELDS(TweenListener, level, coins)

class TweenTest : public testing::Test {
protected:
    // Where the object is after each of the next steps.
    std::vector<float> Places(int steps) {
        std::vector<float> places;
        for (int i = 0; i < steps; ++i) {
            world.Step();
            places.push_back(object->Position().x);
        }
        return places;
    }

    // Linear easing covers the same distance in each step, which lets the tests list plain
    // numbers: 6 units in 0.1 seconds are 1 unit a step.
    Tween MoveTo(float x, float seconds) {
        return Tween::MoveX(object, x, seconds).SetEase(Ease::Linear);
    }

    // Declared first because the object and the listener are made in it. The object is held by a
    // Ref, so a test can destroy it; the listener is a plain reference and must not be used after
    // its object is gone.
    World world;
    Ref<SceneObject> object = &world.Create("object");
    TweenListener& listener = world.Create("listener").Add<TweenListener>();
};

TEST_F(TweenTest, TakesExactlyItsSteps) {
    Tween tween = MoveTo(6, 0.1f).SetDelay(0.05f);
    tween.OnStart(&listener, &TweenListener::Started)
        .OnComplete(&listener, &TweenListener::Completed);
    listener.Follow(tween).Start();
    EXPECT_FLOAT_EQ(tween.Duration(), 0.15f);
    // Three steps of delay leave it at 0, six steps move it, and the tenth changes nothing. The
    // start is told in step 3, when the delay is over but the place is still 0. The routine goes
    // on in the same step as the completion, after the callback.
    EXPECT_THAT(Places(10), ElementsAre(0, 0, 0, 1, 2, 3, 4, 5, 6, 6));
    EXPECT_THAT(listener.notes, ElementsAre("3 started", "9 completed", "9 went on"));
}

TEST_F(TweenTest, TheOneStartedLastWins) {
    Tween first = MoveTo(100, 0.1f);
    MoveTo(-3, 0.05f).From(0);
    // Both tweens write x, and the later one hides the first for its 3 steps. The first keeps its
    // time meanwhile, so in step 4 it shows 100 * 4 / 6 = 66.7.
    EXPECT_THAT(Places(4), ElementsAre(-1, -2, -3, FloatNear(66.7f, 0.1f)));
    MoveTo(-3, 0.05f);
    // Restarting counts as starting, so the first is now the later of the two and wins over the
    // new one: 100 / 6 = 16.7 after one step.
    first.Restart();
    EXPECT_THAT(Places(1), ElementsAre(FloatNear(16.7f, 0.1f)));
}

TEST_F(TweenTest, CallsNobodyOnceItsTargetOrTheListenerIsGone) {
    Tween tween = MoveTo(6, 0.1f).OnComplete(&listener, &TweenListener::Completed);
    world.Steps(2);
    object->Destroy();
    EXPECT_FALSE(tween.IsPlaying());
    world.Steps(10);
    // With its target gone the tween cannot be revived, and completing it tells the listener
    // nothing.
    tween.Restart();
    tween.Complete();
    EXPECT_THAT(listener.notes, IsEmpty());

    int calls = 0;
    SceneObject& other = world.Create("other");
    // The other way round: the target lives and the listener dies. The move still reaches its end,
    // but the callback bound to the listener is dropped.
    Tween::MoveX(other, 1, 0.1f).OnComplete(&listener, [&calls] { ++calls; });
    listener.Object().Destroy();
    world.Steps(10);
    EXPECT_EQ(other.Position().x, 1);
    EXPECT_EQ(calls, 0);
}

TEST_F(TweenTest, CompletesInsideTheCall) {
    Tween tween = MoveTo(6, 0.1f).OnComplete(&listener, &TweenListener::Completed);
    // Adds a second callback behind the first, whereas OnComplete() replaces what was there.
    tween.AlsoOnComplete(&listener, &TweenListener::Started);
    world.Step();
    tween.Complete();
    EXPECT_EQ(object->Position().x, 6);
    // The tween has ended by now, so this second call adds no notes.
    tween.Complete();
    EXPECT_THAT(listener.notes, ElementsAre("1 completed", "1 started"));

    tween.Restart();
    EXPECT_EQ(object->Position().x, 0);
    tween.OnComplete(&listener, &TweenListener::Completed);  // in place of both
    tween.Complete(Callbacks::Skip);
    EXPECT_EQ(object->Position().x, 6);
    EXPECT_EQ(listener.notes.size(), 2u);
}

TEST_F(TweenTest, RestartsAsOftenAsWanted) {
    listener.kept = MoveTo(2, 2 / 60.f).OnComplete(&listener, &TweenListener::Again);
    // The tween reaches 2 in every second step, but its callback restarts it within that step, so
    // 0 is what the test sees. The third completion does not restart it and the 2 stays.
    EXPECT_THAT(Places(7), ElementsAre(1, 0, 1, 0, 1, 2, 2));
    EXPECT_THAT(listener.notes, ElementsAre("2 again", "4 again", "6 again"));

    // The argument is a new delay: three steps at the start value, then the first step of the
    // move.
    listener.kept.Restart(0.05f);
    EXPECT_THAT(Places(4), ElementsAre(0, 0, 0, 1));
    listener.kept.SetDelay(1);  // too late for what moves
    EXPECT_THAT(Places(2), ElementsAre(2, 2));
}

TEST_F(TweenTest, RestartsAllOfAnObjectAndId) {
    // Two tweens share the object and two share the id, so the restart has to match both to wake
    // just the first. The 10 steps let all three run out beforehand.
    Tween open = MoveTo(4, 0.05f).SetId("open", object);
    Tween close = MoveTo(-4, 0.05f).SetId("close", object);
    Tween other = Tween::Field(listener, &TweenListener::level, 1.f, 0.05f).SetId("open", listener);
    world.Steps(10);
    Tween::RestartAll(object, "open");
    EXPECT_TRUE(open.IsPlaying());
    EXPECT_FALSE(close.IsPlaying());
    EXPECT_FALSE(other.IsPlaying());
}

TEST_F(TweenTest, StandsStillWithTheGameUnlessToldOtherwise) {
    MoveTo(6, 0.1f);
    // Real time goes on while the time scale is 0, so this one finishes its 6 steps and the move
    // beside it stays at 0.
    Tween::Field(listener, &TweenListener::level, 1.f, 0.1f).SetRealTime();
    Time::SetScale(0);
    EXPECT_THAT(Places(6), ElementsAre(0, 0, 0, 0, 0, 0));
    EXPECT_EQ(listener.level, 1);
}

TEST_F(TweenTest, PausesAndIsKilledWhereItIs) {
    Tween tween = MoveTo(6, 0.1f).OnComplete(&listener, &TweenListener::Completed);
    world.Steps(2);
    tween.Pause();
    EXPECT_THAT(Places(2), ElementsAre(2, 2));
    tween.Play();
    EXPECT_THAT(Places(1), ElementsAre(3));
    // Three of six steps are done, as the two paused ones do not count.
    EXPECT_FLOAT_EQ(tween.Part(), 0.5f);
    tween.Kill();
    // A killed tween stays dead: the object remains at 3 and no completion is told.
    tween.Restart();
    EXPECT_THAT(Places(9).back(), 3);
    EXPECT_THAT(listener.notes, IsEmpty());
}

TEST_F(TweenTest, Loops) {
    struct Case {
        int times;
        Loop loop;
        std::vector<float> places;
        // Where Complete() leaves the object after the seven steps.
        float completed;
    };
    // One round is 3 units in 3 steps. With Loop::Restart the step that ends a round already shows
    // the start of the next, so 0 stands where 3 would be, except after the last round. Going back
    // and forth shows both ends. Completing an endless tween puts it at 0 if it goes back and
    // forth and at 3 if it restarts, just as two rounds would.
    for (const Case& one : {Case{2, Loop::Restart, {1, 2, 0, 1, 2, 3, 3}, 3},
                            Case{2, Loop::BackAndForth, {1, 2, 3, 2, 1, 0, 0}, 0},
                            Case{3, Loop::BackAndForth, {1, 2, 3, 2, 1, 0, 1}, 3},
                            Case{-1, Loop::BackAndForth, {1, 2, 3, 2, 1, 0, 1}, 0},
                            Case{-1, Loop::Restart, {1, 2, 0, 1, 2, 0, 1}, 3}}) {
        object->SetPosition({});
        Tween tween = MoveTo(3, 0.05f).SetLoops(one.times, one.loop);
        EXPECT_EQ(Places(7), one.places);
        tween.Complete();
        EXPECT_FALSE(tween.IsPlaying());
        EXPECT_EQ(object->Position().x, one.completed);
    }
}

TEST_F(TweenTest, ChangesAnythingThatHasNumbers) {
    Vec3 start{1, 2, 3};
    object->SetPosition(start);
    object->SetAngles({0, 0, 350});
    int shown = 0;
    // Turns the short way, over 20 degrees from 350, and therefore ends at 370 and not at 10.
    Tween::Turn(object, {0, 0, 10}, 0.1f);
    Tween::Value(listener, 0, 1000, 0.1f, [&](int coins) { shown = coins; });
    Tween::Field(listener, &TweenListener::coins, 7, 0.1f);
    Tween::Scale(object, 2, 0.1f).From(0.5f);
    EXPECT_EQ(object->Scale(), Vec3(0.5f, 0.5f, 0.5f));
    // Relative to (1, 2) the goal is (1.4, 3.2), which snapping rounds to (1, 3); z keeps its 3.
    Tween::Move(object, {0.4f, 1.2f}, 0.1f).SetRelative().SetSnapping();
    world.Steps(6);
    EXPECT_EQ(object->Angles().z, 370);
    EXPECT_EQ(shown, 1000);
    EXPECT_EQ(listener.coins, 7);
    EXPECT_EQ(object->Scale(), Vec3(2, 2, 2));
    EXPECT_EQ(object->Position(), Vec3(1, 3, 3));

    // TurnBy() adds full turns instead of taking the short way: 370 + 720 = 1090.
    Tween::TurnBy(object, {0, 0, 720}, 0.1f);
    Tween::Punch(object, {5, 0}, 0.2f);
    Tween::Shake(object, {5, 5, 5}, 0.2f);
    // Half of the punch and the shake is over, so the object must still be away from where it
    // rests.
    world.Steps(6);
    EXPECT_EQ(object->Angles().z, 1090);
    EXPECT_NE(object->Position(), Vec3(1, 3, 3));
}

TEST_F(TweenTest, ChangesWhatIsDrawn) {
    Ref<Image> image = &object->Add<Image>();
    CanvasGroup& group = object->Add<CanvasGroup>();
    Tween::Tint(image, {0, 1, 0, 1}, 0.1f);
    Tween::Fill(image, 0.5f, 0.1f);
    Tween::Fade(group, 0, 0.1f);
    world.Steps(6);
    EXPECT_EQ(image->colour, (Colour{0, 1, 0, 1}));
    EXPECT_EQ(image->filled, 0.5f);
    EXPECT_EQ(group.alpha, 0);
    // A tween of no length is done after the next step. It changes the alpha and leaves the tint
    // reached before.
    Tween::Fade(image, 0.25f, 0);
    world.Step();
    EXPECT_EQ(image->colour, (Colour{0, 1, 0, 0.25f}));
}

TEST_F(TweenTest, EndsExactlyWhereAPunchBegan) {
    object->SetPosition({0.1f, 0.7f, 3});
    Tween::Punch(object, {5, 0}, 0.2f, 1);
    world.Steps(6);
    // At half its time, 6 of 12 steps, this punch is at its full 5 units: 0.1 + 5.
    EXPECT_NEAR(object->Position().x, 5.1f, 1e-4);
    world.Steps(6);
    // Compared exactly, since 0.1 and 0.7 have no exact float: adding an offset and taking it off
    // again could leave a small remainder.
    EXPECT_EQ(object->Position(), Vec3(0.1f, 0.7f, 3));
}

TEST_F(TweenTest, FollowsAPathFromWhereItIs) {
    object->SetPosition({0, 4});
    // The path begins where the object is, so 4 units down to the origin come before the 8 to the
    // right. That makes 12 units in 12 steps. After two steps it is at y 2 and faces down, at -90
    // degrees; at the end it faces right, at 0.
    Tween::MoveAlongInWorld(object, {{0, 0}, {8, 0}}, PathKind::Linear, 0.2f, 0.1f)
        .SetEase(Ease::Linear);
    world.Steps(2);
    EXPECT_NEAR(object->Position().y, 2, 1e-4);
    EXPECT_NEAR(object->Angles().z, -90, 1e-3);
    world.Steps(10);
    EXPECT_EQ(object->Position(), Vec3(8, 0));
    EXPECT_NEAR(object->Angles().z, 0, 1e-3);
}

TEST_F(TweenTest, MovesAnElementAgainstItsAnchors) {
    RectTransform& rect = world.Create("panel").Add<RectTransform>();
    rect.SetAnchors({0, 0}, {0, 1});
    Tween::Move(rect, {0, -40}, 0.1f);
    Tween::Widen(rect, 300, 0.1f);
    world.Steps(6);
    // Moving a RectTransform changes its anchored position, so that is compared here and not the
    // object's own position.
    EXPECT_EQ(rect.AnchoredPosition(), Vec2(0, -40));
    EXPECT_EQ(rect.Size().x, 300);
}

TEST_F(TweenTest, IsHarmlessWithoutTargetOrTween) {
    Ref<SceneObject> nobody;
    Tween tween = Tween::Move(nobody, {1, 1}, 1).OnComplete(&listener, &TweenListener::Completed);
    Tween::Resize(object, {1, 1}, 1);  // has no rectangle
    // A handle without a tween takes the whole chain of setters and calls, and nothing comes of
    // it.
    Tween none;
    none.SetEase(Ease::InSine)
        .SetDelay(1)
        .OnComplete(&listener, &TweenListener::Completed)
        .Restart();
    none.Complete();
    none.Kill();
    EXPECT_FALSE(none.IsPlaying());
    world.Steps(2);
    tween.Complete();
    EXPECT_THAT(listener.notes, IsEmpty());
}

TEST_F(TweenTest, GoesOnWhenAListenerThrows) {
    // The exception must stay within the callback: neither the world's step nor the tween itself
    // may end because of it.
    MoveTo(6, 0.1f).OnStart(&listener, [] { throw std::runtime_error("as told"); });
    world.Steps(6);
    EXPECT_EQ(object->Position().x, 6);
}

// --- sequences

TEST_F(TweenTest, ASequenceKeepsItsTimesToTheStep) {
    // The lambda keeps just the pointer, which is enough because the tests' string literals
    // outlive the sequence.
    auto note = [this](const char* what) { return [this, what] { listener.Note(what); }; };
    Sequence sequence;
    // The wait ends at step 3, the move runs from 3 to 6 and the joined scaling from 3 to 9. What
    // is added next follows the longest member, so the call comes at 9. The last move waits 2
    // steps, starts at 11 from the 3 reached by then, and ends at 14. CallAt() takes a time from
    // the start of the sequence and leaves its length alone.
    sequence.Wait(0.05f)
        .Append(MoveTo(3, 0.05f).OnComplete(&listener, note("there")))
        .Join(Tween::Scale(object, 2, 0.1f).OnComplete(&listener, note("large")))
        .Call(&listener, note("called"))
        .Append(MoveTo(0, 0.05f).SetDelay(2 / 60.f).OnStart(&listener, note("back")))
        .CallAt(0, &listener, note("first"))
        .CallAt(0.1f, &listener, note("then"));
    sequence.OnComplete(&listener, note("done"));
    EXPECT_FLOAT_EQ(sequence.Duration(), 14 / 60.f);
    EXPECT_THAT(Places(15),
                Pointwise(FloatNear(1e-5f), {0, 0, 0, 1, 2, 3, 3, 3, 3, 3, 3, 2, 1, 0, 0}));
    EXPECT_THAT(listener.notes, ElementsAre("1 first", "6 there", "6 then", "9 large", "9 called",
                                            "11 back", "14 done"));
}

TEST_F(TweenTest, ASequenceLoopsWithAllThatIsInIt) {
    struct Case {
        Loop loop;
        std::vector<float> places;
        std::vector<std::string> notes;
    };
    // A round takes 4 steps: two to reach 2, where the inner call sits, and two to reach 6. With
    // Loop::Restart the call comes again in step 6. On the way back it is passed without being
    // called, and the next way forward would reach it in step 10, after the 9 steps run here.
    for (const Case& one :
         {Case{Loop::Restart, {1, 2, 4, 0, 1, 2, 4, 0, 1}, {"2 called", "6 called"}},
          Case{Loop::BackAndForth, {1, 2, 4, 6, 4, 2, 1, 0, 1}, {"2 called"}}}) {
        // A new world for each case starts the step numbers over, so both lists of notes count
        // from 1.
        World fresh;
        Ref<SceneObject> moved = &fresh.Create("moved");
        TweenListener& noting = fresh.Create("listener").Add<TweenListener>();
        auto move = [&](float to) {
            return Tween::MoveX(moved, to, 2 / 60.f).SetEase(Ease::Linear);
        };
        Sequence inner;
        inner.Append(move(2)).Call(&noting, [&] { noting.Note("called"); });
        Tween tween = Sequence().Append(inner).Append(move(6)).SetEndless(one.loop);
        std::vector<float> places;
        for (int i = 0; i < 9; ++i) {
            fresh.Step();
            places.push_back(moved->Position().x);
        }
        EXPECT_EQ(places, one.places);
        EXPECT_EQ(noting.notes, one.notes);
    }
}

TEST_F(TweenTest, ASequenceCompletesRewindsAndLosesMembers) {
    SceneObject& other = world.Create("other");
    Sequence sequence;
    sequence.Append(MoveTo(3, 0.05f))
        .Append(Tween::MoveY(other, 5, 0.05f).OnComplete(&listener, &TweenListener::Started))
        .Append(MoveTo(7, 0.05f))
        .OnComplete(&listener, &TweenListener::Completed);
    world.Steps(4);
    // In step 4 the second member is under way. Completing finishes it and the third in order,
    // with their callbacks, before the sequence tells its own.
    sequence.Complete();
    EXPECT_EQ(object->Position().x, 7);
    EXPECT_EQ(other.Position().y, 5);
    EXPECT_THAT(listener.notes, ElementsAre("4 started", "4 completed"));
    sequence.Restart();
    EXPECT_EQ(object->Position().x, 0);
    EXPECT_EQ(other.Position().y, 0);
    other.Destroy();
    // The lost member's 3 steps still pass, so the end comes 9 steps after step 4, in step 13. Its
    // callback stays silent.
    world.Steps(9);
    EXPECT_EQ(object->Position().x, 7);
    EXPECT_THAT(listener.notes, ElementsAre("4 started", "4 completed", "13 completed"));
}

TEST_F(TweenTest, ASequenceMayBeRestartedOrKilledByWhatItCalls) {
    Sequence sequence;
    sequence.Append(MoveTo(2, 2 / 60.f))
        .Call(&listener, &TweenListener::Again)
        .Join(Tween::MoveY(object, 1, 1 / 60.f));
    listener.kept = sequence;
    EXPECT_THAT(Places(7), ElementsAre(1, 0, 1, 0, 1, 2, 2));
    EXPECT_EQ(object->Position().y, 1);
    sequence.Restart();
    // The call is due in the first step after the restart. The move still makes that step, to 1,
    // and the kill then holds it there.
    sequence.CallAt(0, &listener, [&] { sequence.Kill(); });
    EXPECT_THAT(Places(3), ElementsAre(1, 1, 1));
}

TEST_F(TweenTest, RunsAlikeForOneSeed) {
    auto play = [] {
        World fresh;
        // Seeded before the shake is made, so that both runs draw the same random numbers.
        Random::Seed(7);
        SceneObject& shaken = fresh.Create("shaken");
        Tween::Shake(shaken, {5, 5}, 1);
        Tween::Scale(shaken, 2, 0.7f).SetEase(Ease::OutElastic);
        // Both tweens are still under way after 23 steps, so values in mid-motion are compared and
        // not just the ends.
        fresh.Steps(23);
        return std::pair(shaken.Position(), shaken.Scale());
    };
    EXPECT_EQ(play(), play());
}

}  // namespace engine
