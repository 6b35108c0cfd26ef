#include "ui/toolkit/TapSeries.h"

#include <algorithm>

#include "engine/input/Input.h"
#include "engine/scene/Time.h"

namespace ui {

bool TapSeries::Begins() {
    const bool isFirst = IsOver();
    GoOn();
    return isFirst;
}

void TapSeries::GoOn(double seconds) {
    constexpr double Rest = 0.5;
    end = std::max(end, engine::Time::RealNow() + seconds + Rest);
}

// A swipe is no tap: whoever moves a list wants to see more of what is there.
void TapSeries::Watch() {
    const engine::Pointer& finger = engine::Input::Main();
    if (finger.phase == engine::Pointer::Phase::Released &&
        Distance(finger.place, finger.pressedPlace) <= engine::Grip::DragDistance()) {
        GoOn();
    }
}

bool TapSeries::IsOver() const {
    return engine::Time::RealNow() >= end;
}

}  // namespace ui
