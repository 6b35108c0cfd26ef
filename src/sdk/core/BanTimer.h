#pragma once

#include <cstdint>

namespace sdk {

// How long to leave a server alone that doesn't answer: each failure doubles the time.
class BanTimer {
public:
    BanTimer(int initialTimerOffset, int maxTimerOffset)
        : _initialTimerOffset(initialTimerOffset), _maxTimerOffset(maxTimerOffset) {}

    bool IsFinished();  // also when somebody has put the clock back
    void Increase();
    void Reset();

private:
    int _initialTimerOffset;  // seconds
    int _maxTimerOffset;
    int _currentDelay = 0;
    std::int64_t _errorUnixTime = 0;
};

}  // namespace sdk
