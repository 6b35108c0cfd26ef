#include "sdk/core/BanTimer.h"

#include <algorithm>

#include "core/util/SavedTime.h"
#include "engine/base/Clock.h"

namespace sdk {

bool BanTimer::IsFinished() {
    return core::SavedTime::Since(_errorUnixTime) > _currentDelay;
}

void BanTimer::Increase() {
    _errorUnixTime = engine::Clock::Now();
    _currentDelay = _currentDelay == 0 ? _initialTimerOffset : _currentDelay * 2;
    _currentDelay = std::min(_currentDelay, _maxTimerOffset);
}

void BanTimer::Reset() {
    _errorUnixTime = 0;
    _currentDelay = 0;
}

}  // namespace sdk
