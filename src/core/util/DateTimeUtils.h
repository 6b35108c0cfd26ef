#pragma once

#include <chrono>
#include <cstdint>
#include <string>
#include <string_view>

namespace core {

// What a calendar and a clock show, of no time zone in particular.
using DateTime = std::chrono::local_time<std::chrono::milliseconds>;

enum class TimeOfDay { Day, Night, Morning, Evening };

// The clock of saves and timers: whole seconds since the start of 1970 in UTC, as the device tells
// it. They are kept in 64 bits, since an int is full in 2038.
struct DateTimeUtils {
    static constexpr DateTime UnixStartDate{};

    static std::int64_t GetCurrentTime();
    static std::int64_t GetCurrentTimeInMs();
    static DateTime GetLocalDateTime();

    static DateTime UnixTimeToDateTime(std::int64_t unixTime);
    static std::int64_t DateTimeToUnixTime(DateTime dateTime);

    // Where the device is: morning begins at 6, day at 12, evening at 18, night at 0.
    static bool IsTimeOfDay(TimeOfDay timeOfDay);
    // From the start of the day `day` after `startTime`, for so many days, both ends included.
    static bool IsTimeBetweenDays(std::int64_t startTime, int day, int daysCount);

    // {0} hours, {1} minutes, {2} seconds: "{0:D2}:{1:D2}:{2:D2}". Hours go on beyond 24.
    static std::string GetFormattedString(std::string_view format, std::int64_t time);
    // What is left of a time: "05:12", "25:10:00"; nothing is "00:00".
    static std::string GetClockText(std::int64_t seconds);

    // 20210315 is 15 March 2021, 0 the start of 1970.
    static DateTime ParseIntDate(int date);

    // Takes the device's distance from UTC off: a reading of the local clock becomes a moment.
    static std::int64_t UnixTimeToLocalTime(std::int64_t time);
};

}  // namespace core
