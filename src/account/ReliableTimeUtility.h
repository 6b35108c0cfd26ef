#pragma once

#include <cstdint>

namespace account {

// For what a player could gain by turning the device's clock.
struct ReliableTimeUtility {
    static bool CheckWithWarning();  // if not, the player is told to go online
    static bool CheckRelevantTime(std::int64_t span);
};

}  // namespace account
