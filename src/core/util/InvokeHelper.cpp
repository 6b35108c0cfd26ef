/*
 * Keeps timed calls in one list that EachStep goes through, while calls that follow a wait or a
 * routine run as routines started on the same runner. The static functions fetch that runner
 * through Runner(), which makes it when there is none. Times are kept as steps of game time, and a
 * call is due once its endTime is no longer above the current step.
 */
#include "core/util/InvokeHelper.h"

#include <algorithm>

#include "engine/scene/Time.h"
#include "engine/scene/World.h"

namespace core {

using engine::Routine;
using engine::Time;

FIELDS(InvokeHelper)

InvokeData::InvokeData(std::function<void()> action, float time, bool repeat)
    : m_Action(std::move(action)), m_Time(time), isRepeat(repeat) {
    Repeat();
}

void InvokeData::Repeat() {
    endTime = Time::GameStep() + Time::StepsFor(m_Time);
}

int InvokeHelper::Invoke(std::function<void()> action, float time, core::Repeat repeat) {
    InvokeHelper& runner = Runner();
    InvokeData call(std::move(action), time, repeat == Repeat::Again);
    // Calls that run once share the id 0, which StopRepeatedInvoke ignores, so only repeating ones
    // can be stopped. Their ids start at 1.
    call.id = call.isRepeat ? ++runner.lastId : 0;
    runner.m_Invokes.push_back(std::move(call));
    return runner.m_Invokes.back().id;
}

void InvokeHelper::Invoke(std::function<void()> action, engine::Wait wait) {
    Runner().CallAfter(std::move(action), std::move(wait)).Start();
}

void InvokeHelper::Invoke(std::function<void()> action, Routine routine) {
    Runner().CallAfterRoutine(std::move(action), std::move(routine)).Start();
}

void InvokeHelper::Invoke(Routine routine) {
    std::move(routine).StartOn(Runner());
}

void InvokeHelper::StopRepeatedInvoke(int id) {
    std::vector<InvokeData>& calls = Runner().m_Invokes;
    auto call = std::ranges::find(calls, id, &InvokeData::id);
    if (id != 0 && call != calls.end()) {
        calls.erase(call);
    }
}

// An action may add and stop calls, itself included: those due are picked out before any of them
// runs.
void InvokeHelper::EachStep() {
    std::int64_t now = Time::GameStep();
    if (std::ranges::none_of(m_Invokes, [now](const auto& call) { return call.endTime <= now; })) {
        return;
    }
    std::vector<InvokeData> due;
    // Backwards, so that the call added last runs first. These are copies, because an action may
    // add to or erase from m_Invokes while they run.
    for (std::size_t i = m_Invokes.size(); i-- > 0;) {
        if (m_Invokes[i].endTime <= now) {
            due.push_back(m_Invokes[i]);
        }
    }
    // Calls that run once leave before any action does. Repeating ones stay, so that the loop
    // below can tell by their id whether they were stopped.
    std::erase_if(m_Invokes,
                  [now](const InvokeData& call) { return call.endTime <= now && !call.isRepeat; });
    for (const InvokeData& call : due) {
        auto waiting = std::ranges::find(m_Invokes, call.id, &InvokeData::id);
        if (call.isRepeat && waiting == m_Invokes.end()) {
            continue;  // stopped by one that ran before it
        }
        engine::Guard(*this, "Invoke", [&call] { call.Do(); });
        // Searched again, because the action may have changed the vector and left the old iterator
        // invalid, or have stopped its own call.
        waiting = std::ranges::find(m_Invokes, call.id, &InvokeData::id);
        if (call.isRepeat && waiting != m_Invokes.end()) {
            // The next period counts from the current step: with a period of 10 steps, a call due
            // at 100 that runs at 103 comes next at 113.
            waiting->Repeat();
        }
    }
}

Routine InvokeHelper::CallAfter(std::function<void()> action, engine::Wait wait) {
    co_await std::move(wait);
    if (action) {
        action();
    }
}

Routine InvokeHelper::CallAfterRoutine(std::function<void()> action, Routine routine) {
    co_await std::move(routine);
    if (action) {
        action();
    }
}

}  // namespace core
