#pragma once

#include <functional>
#include <memory>
#include <string>
#include <type_traits>
#include <utility>
#include <vector>

#include "engine/motion/Path.h"
#include "engine/motion/TweenTask.h"
#include "engine/scene/SceneObject.h"

namespace engine {

// Whom a tween moves: an object, or the one that a component sits on, in any form in which one
// holds it. When there is none, nothing moves.
class Moved {
public:
    Moved(SceneObject& object) : object(&object) {}
    Moved(SceneObject* object) : object(object) {}
    Moved(const Component& component) : object(&component.Object()) {}
    Moved(const Component* component) : object(component ? &component->Object() : nullptr) {}
    template <class T>
    Moved(const Ref<T>& held) : Moved(held.Get()) {}

    SceneObject* object;
};

// A change that takes its time:
//
//     Tween::Move(panel, {0, -40}, 0.3f).SetEase(Ease::OutBack).OnComplete(this, &Panel::Opened);
//     co_await Tween::Scale(star, 1.5f, 0.2f);
//
// It starts by itself in the next step, from what is there when its delay is over. When its target
// is gone it ends without a word. This is a handle: a tween needs none to go on, but one that is
// kept can be started again and again.
class Tween {
public:
    // --- Places are relative to the parent; for an element of the interface, to its anchors.

    static Tween Move(Moved who, Vec3 to, float seconds);
    static Tween MoveX(Moved who, float to, float seconds);
    static Tween MoveY(Moved who, float to, float seconds);
    static Tween MoveInWorld(Moved who, Vec3 to, float seconds);
    static Tween MoveXInWorld(Moved who, float to, float seconds);
    static Tween MoveYInWorld(Moved who, float to, float seconds);

    // From where it is through these points. With a look-ahead it turns its right side towards
    // where it will be that part of the way later.
    static Tween MoveAlong(Moved who, std::vector<Vec3> points, PathKind kind, float seconds,
                           float lookAhead = 0);
    static Tween MoveAlongInWorld(Moved who, std::vector<Vec3> points, PathKind kind, float seconds,
                                  float lookAhead = 0);

    static Tween Scale(Moved who, Vec3 to, float seconds);
    static Tween Scale(Moved who, float to, float seconds);
    static Tween Turn(Moved who, Vec3 toAngles, float seconds);  // the shortest way
    static Tween TurnBy(Moved who, Vec3 angles, float seconds);  // however often round
    static Tween Resize(Moved who, Vec2 to, float seconds);
    static Tween Widen(Moved who, float toWidth, float seconds);

    // --- Out and back, each swing weaker than the one before. Elasticity tells how far it swings
    // to the other side.

    static Tween Punch(Moved who, Vec3 by, float seconds, int swings = 5, float elasticity = 1);
    static Tween PunchScale(Moved who, Vec3 by, float seconds, int swings = 5,
                            float elasticity = 1);

    // --- Trembling that fades, so many times a second, in place or in angles.

    static Tween Shake(Moved who, Vec3 by, float seconds, int timesASecond = 10);
    static Tween ShakeAngles(Moved who, Vec3 by, float seconds, int timesASecond = 10);

    // --- What is drawn: anything with a colour, an alpha or a fill of its own.

    template <class Who>
    static Tween Tint(Who&& who, Colour to, float seconds) {
        auto* shown = PointerTo(who);
        return Change(
            shown, [=] { return shown->colour; }, [=](Colour c) { shown->colour = c; }, to,
            seconds);
    }
    template <class Who>
    static Tween Fade(Who&& who, float toAlpha, float seconds) {
        auto* shown = PointerTo(who);
        auto alpha = [shown]() -> float& {
            if constexpr (requires { shown->alpha; }) {
                return shown->alpha;
            } else {
                return shown->colour.a;
            }
        };
        return Change(shown, alpha, [alpha](float a) { alpha() = a; }, toAlpha, seconds);
    }
    template <class Who>
    static Tween Fill(Who&& who, float to, float seconds) {
        auto* shown = PointerTo(who);
        return Change(
            shown, [=] { return shown->filled; }, [=](float part) { shown->filled = part; }, to,
            seconds);
    }

    // --- Anything else.

    // Tween::Field(clock, &Clock::hour, 12.f, 1)
    template <class Who, class Owner, class T>
    static Tween Field(Who&& who, T Owner::* field, std::type_identity_t<T> to, float seconds) {
        Owner* owner = PointerTo(who);
        return Change(
            owner, [=] { return owner->*field; }, [=](T value) { owner->*field = value; }, to,
            seconds);
    }

    // Tween::Value(this, 0, coins, 1, [this](int shown) { label->SetText(Format("{0}", shown)); })
    template <class Who, class T>
    static Tween Value(Who&& owner, T from, std::type_identity_t<T> to, float seconds,
                       std::type_identity_t<std::function<void(T)>> set) {
        return Change(PointerTo(owner), [from] { return from; }, std::move(set), to, seconds);
    }

    // By a function that reads and one that writes. The owner's end is the tween's.
    template <class Get, class Set, class T>
    static Tween Change(Referable* owner, Get get, Set set, const T& to, float seconds) {
        return Make(
            owner, [get] { return TweenValue(get()); },
            [set](const TweenValue& value) { set(value.template As<T>()); }, to, seconds);
    }

    // --- How it goes. All of this can also be said later.

    Tween& SetEase(Ease ease, const Curve& custom = {});
    Tween& SetEase(const Curve& curve) { return SetEase(Ease::Custom, curve); }
    Tween& SetDelay(float seconds);  // if it moves already, from its next start on
    Tween& SetLoops(int times, Loop loop = Loop::Restart);
    Tween& SetEndless(Loop loop = Loop::Restart) { return SetLoops(-1, loop); }
    Tween& From(TweenValue value);  // there at once
    Tween& From(float all) { return From({all, all, all, all}); }
    Tween& SetRelative(bool relative = true);  // the goal counts from where it starts
    Tween& SetSnapping(bool snapping = true);  // to whole numbers
    Tween& SetRealTime(bool realTime = true);  // goes on while the game stands still
    // So that RestartAll finds it at this object.
    Tween& SetId(std::string id, Moved belongsTo);

    // --- Calls. Each On... replaces what was said before. When the owner is gone, nothing is
    // called. What is called doesn't hold the tween itself, or neither would ever be freed.

    template <class Owner, class Call>
    Tween& OnStart(Owner* owner, Call call) {
        return Replace(&TweenTask::started, owner, std::move(call));
    }
    // With the part that is over, of all rounds: 0 to 1.
    template <class Owner, class Call>
    Tween& OnStep(Owner* owner, Call call) {
        return Replace(&TweenTask::stepped, owner, std::move(call));
    }
    template <class Owner, class Call>
    Tween& OnComplete(Owner* owner, Call call) {
        return Replace(&TweenTask::completed, owner, std::move(call));
    }
    // After all others; a method that is told already moves to the end.
    template <class Owner, class Call>
    Tween& AlsoOnComplete(Owner* owner, Call call) {
        if (task) {
            if constexpr (std::is_member_function_pointer_v<Call>) {
                task->completed.Remove(owner, call);
            }
            task->completed.Add(owner, std::move(call));
        }
        return *this;
    }

    // --- Control. Nothing of it does harm when there is no tween, or none any more.

    void Play();  // on from where it was paused
    void Pause();
    void Restart();  // from its beginning, with its delay
    void Restart(float newDelay);
    void Complete(Callbacks callbacks = Callbacks::Run);  // to its end, inside this call
    void Kill();                                          // ends where it is, for good

    bool IsPlaying() const;  // also during its delay
    bool Exists() const;     // there is one, and it could be restarted
    float Part() const;      // over all rounds, 0 to 1
    float Duration() const;  // of delay and all rounds, in seconds; endless ones: infinity

    // All with this id that belong to the object and that somebody keeps.
    static void RestartAll(Moved belongingTo, std::string_view id);

protected:
    friend class Sequence;
    friend struct TweenData;

    static Tween Make(Referable* owner, std::function<TweenValue()> get,
                      std::function<void(const TweenValue&)> set, TweenValue to, float seconds);

    template <class T>
        requires std::derived_from<T, Referable>
    static T* PointerTo(T& who) {
        return &who;
    }
    template <class T>
    static T* PointerTo(T* who) {
        return who;
    }
    template <class T>
    static T* PointerTo(const Ref<T>& who) {
        return who.Get();
    }

    template <class Event, class Owner, class Call>
    Tween& Replace(Event TweenTask::* event, Owner* owner, Call call) {
        if (task) {
            (*task.*event).Clear();
            (*task.*event).Add(owner, std::move(call));
        }
        return *this;
    }

    ValueTask* AsValue() const;  // null for a sequence

    std::shared_ptr<TweenTask> task;
};

}  // namespace engine
