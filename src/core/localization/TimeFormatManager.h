#pragma once

#include <cstdint>
#include <string>

namespace core {

enum class TimeFrom { Seconds, Minutes, Hours, Days };

// "2 d 5 h": the two largest units that a duration has, in the player's language.
struct TimeFormatManager {
    static std::string FormatTime(TimeFrom largest, std::int64_t seconds);
};

}  // namespace core
