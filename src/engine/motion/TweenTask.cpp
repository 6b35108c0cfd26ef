/*
 * Works out what a tween does at a given time. GoTo limits the time and notes it, Move turns it
 * into a round and a time in that round, and Place, which a derived task provides, makes the
 * change; ValueTask adds an eased part of the way to its start value. Events may send the same
 * task elsewhere or kill it, so the time is compared again after they ran.
 */
#include "engine/motion/TweenTask.h"

#include <cmath>
#include <limits>

#include "engine/base/Log.h"
#include "engine/scene/Time.h"

namespace engine {

template <class... Args>
static void TellTweenEvent(Callbacks callbacks, Event<Args...>& event, Args... args) {
    if (callbacks == Callbacks::Skip) {
        return;
    }
    try {
        event(args...);
    } catch (const std::exception& error) {
        Log::Error("What a tween called failed: {0}", error.what());
    }
}

void TweenTask::GoTo(double time, Callbacks callbacks) {
    if (IsDead()) {
        return Kill();
    }
    time = std::clamp(time, Before, End());
    if (time == now) {
        return;
    }
    bool forwards = time > now;
    now = time;
    if (now >= delay) {
        Move(callbacks);
    } else if (std::exchange(moving, false)) {
        // Back inside the delay: the value is put where the first round begins.
        Place(0, 0, callbacks);
    }
    bool sentElsewhere = now != time;  // by what it called
    if (IsOver() && forwards && !sentElsewhere) {
        // Cleared before the event, so that a listener which starts the tween again keeps its new
        // run number.
        run = 0;
        TellTweenEvent(callbacks, completed);
    }
}

void TweenTask::Move(Callbacks callbacks) {
    double time = now;
    if (!std::exchange(moving, true)) {
        TellTweenEvent(callbacks, started);
        if (now != time || IsDead()) {
            return;
        }
    }
    if (!std::exchange(begun, true)) {
        Begin();
    }
    double played = now - delay;
    // At the end the division would give one round too many: two rounds of 10 steps are over at
    // 20, and 20 / 10 is 2, but the last round is number 1 and has to stand at its full length.
    int round = IsOver() ? rounds - 1 : length > 0 ? static_cast<int>(played / length) : 0;
    double inRound = IsOver() ? length : played - round * length;
    bool backwards = loop == Loop::BackAndForth && round % 2 == 1;
    Place(round, backwards ? length - inRound : inRound, callbacks);
    TellTweenEvent(callbacks, stepped, static_cast<float>(Part()));
}

void TweenTask::Complete(Callbacks callbacks) {
    // An endless tween has no end to go to, so it gets a finite number of rounds for this call.
    int all = std::exchange(rounds, RoundsToEnd());
    GoTo(End(), callbacks);
    rounds = all;
}

void TweenTask::Rewind() {
    delay = nextDelay;
    now = Before;
    moving = false;
    elapsed = 0;
}

void TweenTask::Kill() {
    run = 0;
    // Makes IsDead true even for a tween that never had a target.
    hasTarget = true;
    target = nullptr;
    started.Clear();
    stepped.Clear();
    completed.Clear();
}

int TweenTask::RoundsToEnd() const {
    if (rounds >= 0) {
        return rounds;
    }
    // With rounds of 10 steps and 25 played, the third round is at hand: 2 + 1 = 3. Back and
    // forth, 3 is odd and becomes 4, which ends at the start.
    int next = length > 0 && moving ? static_cast<int>((now - delay) / length) + 1 : 1;
    return loop == Loop::BackAndForth ? next + next % 2 : next;
}

double TweenTask::End() const {
    return rounds < 0 ? std::numeric_limits<double>::infinity() : delay + length * rounds;
}

double TweenTask::Part() const {
    double played = std::max(now - delay, 0.);
    if (length <= 0) {
        return moving;
    }
    return rounds < 0 ? std::fmod(played / length, 1) : played / (length * rounds);
}

void TweenTask::SetDelay(double steps) {
    nextDelay = steps;
    delay = moving ? delay : steps;
}

double TweenTask::StepsIn(double seconds) {
    // 0.3f is a hair more than 0.3, and nobody means that hair.
    constexpr double Hair = 1e-3;
    constexpr double Most = 1e9;
    // Negative lengths and NaN both fail the comparison and count as 0.
    double steps = seconds > 0 ? std::min(seconds * Time::StepsPerSecond, Most) : 0;
    double whole = std::round(steps);
    return std::abs(steps - whole) < Hair ? whole : steps;
}

// --- one value

void ValueTask::StartFrom(const TweenValue& value) {
    from = value;
    fromGiven = true;
}

void ValueTask::Rewind() {
    TweenTask::Rewind();
    // Before Begin, and without StartFrom, no start value is known that could be put back.
    if ((begun || fromGiven) && !IsDead()) {
        set(from);
    }
}

void ValueTask::Begin() {
    TweenValue there = get();
    from = fromGiven ? from : there;
    way = relative ? to : to - from;
    if (shortestTurn) {
        for (double& angle : way.numbers) {
            // From 350 to 10 the way is -340; the remainder is 20, so it turns 20 on instead of
            // 340 back.
            angle = std::remainder(angle, 360);
        }
    }
}

void ValueTask::Place(int /*round*/, double time, Callbacks /*callbacks*/) {
    float part = length > 0 ? static_cast<float>(time / length) : 1;
    TweenValue value = from + way * (curve.keys.empty() ? Evaluate(ease, part) : curve.At(part));
    if (snapping) {
        for (double& number : value.numbers) {
            number = std::nearbyint(number);
        }
    }
    set(value);
}

}  // namespace engine
