#pragma once

#include <utility>

#include "engine/scene/Time.h"

namespace ui {

// For a button that means something else once it was pressed: the next price, the next task. Who
// taps on without a rest means what was there at first.
class TapSeries {
public:
    void BeginIn(double seconds) { last = engine::Time::Now() + seconds; }
    bool GoesOn() {
        constexpr double Rest = 0.5;
        const double before = std::exchange(last, engine::Time::Now());
        return last - before < Rest;
    }

private:
    double last = -1;
};

}  // namespace ui
