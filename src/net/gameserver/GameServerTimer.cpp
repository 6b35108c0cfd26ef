/*
 * Reckons the server's time from the device's clock and the difference found at the last
 * Synchronize(). Until the server has told its time, the device's own is returned as NotConnected.
 */
#include "net/gameserver/GameServerTimer.h"

#include <algorithm>
#include <cstdlib>

#include "core/util/DateTimeUtils.h"

namespace net {

void GameServerTimer::Synchronize(std::int64_t serverMilliseconds) {
    _serverTS = serverMilliseconds / 1000;
    _diff = _serverTS - core::DateTimeUtils::GetCurrentTime();
}

GameServerTimerResult GameServerTimer::GetCurrentServerTS(std::int64_t span) const {
    using enum GameServerTimerStatus;
    std::int64_t now = core::DateTimeUtils::GetCurrentTime();
    if (_serverTS == 0) {
        return {NotConnected, now};
    }
    if (std::abs(_serverTS - now) <= span) {
        return {Reliable, now + _diff};
    }
    // Told 1000 with no difference, a device that now says 5000 is held to 1060 when the span is
    // 60.
    return {NotReliable, std::clamp(now + _diff, _serverTS - span, _serverTS + span)};
}

}  // namespace net
