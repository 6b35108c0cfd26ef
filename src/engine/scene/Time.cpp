#include "engine/scene/Time.h"

#include <algorithm>
#include <cmath>

namespace engine {

namespace {

// 0.1 s times 60 is a hair more than 6 in binary; nobody means that hair.
constexpr double StepTolerance = 1e-4;

}  // namespace

void Time::SetScale(float newScale) {
    scale = std::max(newScale, 0.f);
}

std::int64_t Time::StepsFor(double seconds) {
    return std::max<std::int64_t>(
        0, static_cast<std::int64_t>(std::ceil(seconds * StepsPerSecond - StepTolerance)));
}

std::int64_t Time::StepsBeyond(double seconds) {
    return static_cast<std::int64_t>(std::floor(seconds * StepsPerSecond + StepTolerance)) + 1;
}

void Time::Reset() {
    step = 0;
    gameStep = 0;
    scale = 1;
    owed = 0;
    delta = StepSeconds;
}

void Time::Advance() {
    ++step;
    owed += std::min(scale, 1.f);
    bool moves = owed >= 1 - 1e-5f;
    if (moves) {
        owed -= 1;
        ++gameStep;
    }
    delta = moves ? StepSeconds : 0;
}

}  // namespace engine
