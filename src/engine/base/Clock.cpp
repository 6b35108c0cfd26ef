#include "engine/base/Clock.h"

#include <atomic>
#include <chrono>
#include <cmath>
#include <ctime>

#include "engine/base/BeginAnew.h"

namespace engine {

namespace {

// Workers read the clock as well. The two numbers stay apart because a step of 1/60 s would lose
// digits in a sum of more than a thousand million seconds.
struct VirtualClock {
    std::atomic<bool> inUse = false;
    std::atomic<double> start = 0;
    std::atomic<double> passed = 0;
    std::atomic<int> zoneOffset = 0;
};
constinit VirtualClock virtualClock;

std::chrono::steady_clock::time_point ProgramStart() {
    static const auto start = std::chrono::steady_clock::now();
    return start;
}
// Asked while the program loads, so that the count begins there.
const auto programStart = ProgramStart();

}  // namespace

std::int64_t Clock::Now() {
    // Sixty steps of 1/60 s are a second, even where they add up to a hair less.
    double hair = virtualClock.inUse ? 1e-6 : 0;
    return static_cast<std::int64_t>(std::floor(ExactNow() + hair));
}

double Clock::ExactNow() {
    if (virtualClock.inUse) {
        return virtualClock.start + virtualClock.passed;
    }
    std::chrono::duration<double> now = std::chrono::system_clock::now().time_since_epoch();
    return now.count();
}

int Clock::ZoneOffset(std::int64_t moment) {
    if (virtualClock.inUse) {
        return virtualClock.zoneOffset;
    }
    std::time_t seconds = moment;
    std::tm local{};
    return localtime_r(&seconds, &local) ? static_cast<int>(local.tm_gmtoff) : 0;
}

double Clock::SinceStart() {
    if (virtualClock.inUse) {
        return virtualClock.passed;
    }
    return std::chrono::duration<double>(std::chrono::steady_clock::now() - ProgramStart()).count();
}

void Clock::UseVirtual(double startSeconds, int zoneOffset) {
    virtualClock.start = startSeconds;
    virtualClock.passed = 0;
    virtualClock.zoneOffset = zoneOffset;
    virtualClock.inUse = true;
}

void Clock::Advance(double seconds) {
    // In each step, and by one thread alone: nobody needs to wait for the others to see it.
    constexpr auto Relaxed = std::memory_order_relaxed;
    virtualClock.passed.store(virtualClock.passed.load(Relaxed) + seconds, Relaxed);
}

void Clock::UseMachine() {
    virtualClock.inUse = false;
}

static const BeginAnew clockOfMachine(&Clock::UseMachine);

}  // namespace engine
