#pragma once

#include <functional>

#include "engine/net/Http.h"
#include "engine/scene/Time.h"
#include "engine/scene/World.h"

// False when it takes longer than so many seconds of the game. While a server is being asked, ten
// of them take one.
inline bool StepUntil(const std::function<bool()>& condition, double seconds = 600) {
    const double end = engine::Time::Now() + seconds;
    while (!condition()) {
        if (engine::Time::Now() > end) {
            return false;
        }
        engine::World::Current().Step();
        engine::Http::WaitForAnswers(engine::Time::StepSeconds / 10);
    }
    return true;
}
