#pragma once

#include "engine/base/Maths.h"
#include "engine/base/Vector.h"
#include "engine/scene/Time.h"

namespace engine {

// Draws a value to where it should be, softly and without swinging over. It keeps its speed when
// the target moves.
template <class T>
struct Spring {
    T value{};
    T speed{};             // per second
    float seconds = 0.3f;  // about how long it takes

    // One step on, or any other time.
    T Follow(T target, float passed = Time::Delta()) {
        float pull = 2 / std::max(seconds, 0.0001f);
        float left = Exp(-pull * passed);
        T away = value - target;
        T drift = (speed + away * pull) * passed;
        speed = (speed - drift * pull) * left;
        value = target + (away + drift) * left;
        return value;
    }
};

}  // namespace engine
