#pragma once

#include <cstdint>

namespace net {

enum class GameServerTimerStatus { NotConnected, Reliable, NotReliable };

struct GameServerTimerResult {
    GameServerTimerStatus status;
    std::int64_t value;  // seconds since 1970
};

// What time it is on the server, going by the device's clock since the server last told it. A
// player who turns that clock gets no further than `span` seconds away from what was told.
class GameServerTimer {
public:
    void Synchronize(std::int64_t serverMilliseconds);
    GameServerTimerResult GetCurrentServerTS(std::int64_t span) const;

private:
    std::int64_t _serverTS = 0;  // as it was told; 0: never
    std::int64_t _diff = 0;      // how far the server is ahead of the device
};

}  // namespace net
