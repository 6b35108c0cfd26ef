#include "core/util/DateTimeUtils.h"

#include <algorithm>

#include "engine/base/Clock.h"
#include "engine/base/Format.h"
#include "engine/data/Fields.h"

namespace core {

namespace Clock = engine::Clock;
using std::chrono::seconds;

NAMES(TimeOfDay, Day, Night, Morning, Evening)

std::int64_t DateTimeUtils::GetCurrentTime() {
    return Clock::Now();
}

std::int64_t DateTimeUtils::GetCurrentTimeInMs() {
    // A clock that runs in steps of 1/60 s may show a hair less than the full second.
    return static_cast<std::int64_t>((Clock::ExactNow() + 1e-6) * 1000);
}

DateTime DateTimeUtils::GetLocalDateTime() {
    return UnixStartDate + std::chrono::milliseconds(GetCurrentTimeInMs()) +
           seconds(Clock::ZoneOffset(GetCurrentTime()));
}

DateTime DateTimeUtils::UnixTimeToDateTime(std::int64_t unixTime) {
    return UnixStartDate + seconds(unixTime);
}

std::int64_t DateTimeUtils::DateTimeToUnixTime(DateTime dateTime) {
    return std::chrono::duration_cast<seconds>(dateTime - UnixStartDate).count();
}

bool DateTimeUtils::IsTimeOfDay(TimeOfDay timeOfDay) {
    DateTime now = GetLocalDateTime();
    auto sinceMidnight = now - std::chrono::floor<std::chrono::days>(now);
    constexpr TimeOfDay Quarters[] = {TimeOfDay::Night, TimeOfDay::Morning, TimeOfDay::Day,
                                      TimeOfDay::Evening};
    return timeOfDay == Quarters[sinceMidnight / std::chrono::hours(6)];
}

bool DateTimeUtils::IsTimeBetweenDays(std::int64_t startTime, int day, int daysCount) {
    std::int64_t start = startTime + day * Clock::Day;
    std::int64_t now = GetCurrentTime();
    return start <= now && now <= start + daysCount * Clock::Day;
}

std::string DateTimeUtils::GetFormattedString(std::string_view format, std::int64_t time) {
    return engine::Format(format, time / 3600, time % 3600 / 60, time % 60);
}

std::string DateTimeUtils::GetClockText(std::int64_t seconds) {
    seconds = std::max<std::int64_t>(seconds, 0);
    return GetFormattedString(seconds < 3600 ? "{1:D2}:{2:D2}" : "{0:D2}:{1:D2}:{2:D2}", seconds);
}

DateTime DateTimeUtils::ParseIntDate(int date) {
    if (date == 0) {
        return UnixStartDate;
    }
    std::chrono::year_month_day day{std::chrono::year(date / 10000),
                                    std::chrono::month(date / 100 % 100),
                                    std::chrono::day(date % 100)};
    return std::chrono::local_days(day);
}

std::int64_t DateTimeUtils::UnixTimeToLocalTime(std::int64_t time) {
    return time - Clock::ZoneOffset(GetCurrentTime());
}

}  // namespace core
