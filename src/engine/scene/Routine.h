#pragma once

#include <concepts>
#include <coroutine>
#include <cstdint>
#include <functional>
#include <string_view>
#include <type_traits>
#include <utility>

#include "engine/base/Ref.h"
#include "engine/scene/Component.h"

namespace engine {

class Routine;
struct Strand;

// One running routine. Handles to it are references that read as null when it is over.
struct RoutineFrame : Referable {
    std::coroutine_handle<> code;
    Ref<Component> owner;
    bool owned = false;
    bool running = false;            // its code is on the stack right now
    bool stopped = false;            // stopped from inside: ends at its next wait
    bool awaited = false;            // a routine of another strand waits for its end
    Strand* strand = nullptr;        // the chain of calls it is part of
    RoutineFrame* caller = nullptr;  // goes on when this one ends
};

// What a routine waits for. No wait but EndOfStep ends in the step in which it began.
struct Wait {
    enum class Kind { Steps, GameTime, EndOfStep, Condition };

    Kind kind = Kind::Steps;
    std::int64_t steps = 1;
    std::function<bool()> over;
};

Wait NextStep();
Wait Seconds(double gameSeconds);
Wait RealSeconds(double seconds);
Wait EndOfStep();
Wait Until(std::function<bool()> condition);
Wait While(std::function<bool()> condition);

// A started routine.
class RoutineHandle {
public:
    RoutineHandle() = default;
    explicit RoutineHandle(RoutineFrame* frame) : frame(frame) {}

    bool IsRunning() const { return frame.Get() != nullptr; }
    void Stop();

private:
    friend class Routine;
    Ref<RoutineFrame> frame;
};

// A sequence that reads from top to bottom and goes on over many steps:
//
//     Routine Door::Open() {
//         PlaySound("creak");
//         co_await Seconds(0.5);
//         co_await SwingOpen();      // another routine, until it ends
//     }
//
//     Open().Start();                // runs up to the first wait, inside this call
//
// It belongs to the component whose member it is and ends with it, or when its object is switched
// off. Whoever waits for it then goes on in the next step. It takes values and Ref<T> alone: what a
// pointer or a reference points at could be gone when the routine goes on.
class [[nodiscard("a routine does nothing before Start() or co_await")]] Routine {
public:
    class Promise;
    using promise_type = Promise;

    Routine(Routine&& other) noexcept : frame(std::exchange(other.frame, nullptr)) {}
    Routine& operator=(Routine&& other) noexcept {
        std::swap(frame, other.frame);
        return *this;
    }
    ~Routine();

    RoutineHandle Start() &&;
    // Hosted by another component: it ends with that one.
    RoutineHandle StartOn(Component& host) &&;

private:
    friend class Promise;
    explicit Routine(RoutineFrame* frame) : frame(frame) {}
    RoutineFrame* Release() { return std::exchange(frame, nullptr); }

    RoutineFrame* frame;
};

class Routine::Promise : public RoutineFrame {
public:
    Promise() { code = std::coroutine_handle<Promise>::from_promise(*this); }

    // A member function's routine knows whose it is.
    template <class... Args>
    explicit Promise(Component& component, const Args&...) : Promise() {
        owner = &component;
        owned = true;
    }

    Routine get_return_object() { return Routine(this); }
    std::suspend_always initial_suspend() noexcept { return {}; }
    std::suspend_always final_suspend() noexcept { return {}; }
    void return_void() {}
    void unhandled_exception();

    std::suspend_always await_transform(Wait wait);
    std::suspend_always await_transform(Routine&& called);
    std::suspend_always await_transform(const RoutineHandle& other);

    // Anything that plays: a tween, a clip, a sound.
    template <class Playing>
        requires requires(const Playing& playing) {
            { playing.IsPlaying() } -> std::same_as<bool>;
        }
    std::suspend_always await_transform(const Playing& playing) {
        if constexpr (std::derived_from<Playing, Component>) {
            return await_transform(While([component = Ref<const Playing>(&playing)] {
                return component && component->IsPlaying();
            }));
        } else {
            return await_transform(While([playing] { return playing.IsPlaying(); }));
        }
    }
};

template <class T>
concept RoutineMayTake = !std::is_reference_v<T> && !std::is_pointer_v<T> &&
                         !std::same_as<std::remove_cv_t<T>, std::string_view>;

}  // namespace engine

// A compile error that leads here means: give the routine a value or a Ref<T>, and make it a member
// of a component or a plain function, not a lambda.
template <class... Args>
struct std::coroutine_traits<engine::Routine, Args...> {
    static_assert((engine::RoutineMayTake<Args> && ...),
                  "a routine takes values and Ref<T>, no pointers or references, and is no lambda");
    using promise_type = engine::Routine::Promise;
};

template <class Owner, class... Args>
    requires std::derived_from<Owner, engine::Component>
struct std::coroutine_traits<engine::Routine, Owner&, Args...> {
    static_assert((engine::RoutineMayTake<Args> && ...),
                  "a routine takes values and Ref<T>, no pointers or references");
    using promise_type = engine::Routine::Promise;
};
