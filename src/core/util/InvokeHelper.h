#pragma once

#include <cstdint>
#include <functional>
#include <vector>

#include "core/util/MonoSingleton.h"
#include "engine/scene/Routine.h"

namespace core {

enum class Repeat { Once, Again };

// One call that waits for its time.
struct InvokeData {
    std::function<void()> m_Action;
    float m_Time = 0;          // the delay in seconds, and the period of a repeating call
    std::int64_t endTime = 0;  // the step of game time in which it is due
    bool isRepeat = false;
    int id = 0;  // of a repeating call, to stop it

    InvokeData(std::function<void()> action, float time, bool repeat);
    void Repeat();
    void Do() const { m_Action(); }
};

// Calls something later: after seconds of game time, when a wait is over, or when a routine has
// ended. Calls outlive scenes and whoever asked for them, so what they use must be a Ref or a
// value. Of the calls due in one step the one asked for last comes first.
class InvokeHelper : public MonoSingleton<InvokeHelper> {
    REFLECTED(MonoSingleton<InvokeHelper>)
    static constexpr engine::StepMoment Moment = engine::StepMoment::Calls;

    // Never runs inside this call, not even after 0 seconds. The number stops a repeating call.
    static int Invoke(std::function<void()> action, float time, Repeat repeat = Repeat::Once);

    // With one or two values for the action.
    template <class Action, class First>
        requires std::invocable<Action, First>
    static void Invoke(Action action, First first, float time, Repeat repeat = Repeat::Once) {
        Invoke([action, first] { action(first); }, time, repeat);
    }
    template <class Action, class First, class Second>
        requires std::invocable<Action, First, Second>
    static void Invoke(Action action, First first, Second second, float time,
                       Repeat repeat = Repeat::Once) {
        Invoke([action, first, second] { action(first, second); }, time, repeat);
    }

    // `action` may be null.
    static void Invoke(std::function<void()> action, engine::Wait wait);
    static void Invoke(std::function<void()> action, engine::Routine routine);
    static void Invoke(engine::Routine routine);

    // A number that nothing has is harmless.
    static void StopRepeatedInvoke(int id);

    void EachStep() override;

private:
    static InvokeHelper& Runner() { return CreateInstance(true); }

    engine::Routine CallAfter(std::function<void()> action, engine::Wait wait);
    engine::Routine CallAfterRoutine(std::function<void()> action, engine::Routine routine);

    std::vector<InvokeData> m_Invokes;
    int lastId = 0;
};

}  // namespace core
