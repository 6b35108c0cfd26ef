#include "events/Days.h"

#include "core/util/DateTimeUtils.h"
#include "engine/base/Clock.h"

namespace events {

using core::DateTimeUtils;
using engine::Clock::Day;

// Rounds down also before the start, when somebody has put the clock back.
static std::int64_t Whole(std::int64_t seconds) {
    return seconds / Day - (seconds % Day < 0 ? 1 : 0);
}

static std::int64_t LocalNow() {
    return DateTimeUtils::DateTimeToUnixTime(DateTimeUtils::GetLocalDateTime());
}

// 00:00:01 of its date.
static std::int64_t DateOf(std::int64_t start) {
    return Days::UtcAt(start) * Day + 1;
}

std::int64_t Days::Local() {
    return Whole(LocalNow());
}

std::int64_t Days::Utc() {
    return UtcAt(DateTimeUtils::GetCurrentTime());
}

std::int64_t Days::UtcAt(std::int64_t time) {
    return Whole(time);
}

int Days::SinceVisit(std::int64_t localMidnight, std::int64_t now) {
    return static_cast<int>(Whole(LocalMidnight(now)) - Whole(localMidnight));
}

std::int64_t Days::LocalMidnight(std::int64_t now) {
    return Whole(now + engine::Clock::ZoneOffset(now)) * Day;
}

int Days::OfCalendar(std::int64_t start) {
    return static_cast<int>(Whole(LocalNow() - DateOf(start)));
}

std::int64_t Days::LeftOfCalendar() {
    const std::int64_t now = DateTimeUtils::GetCurrentTime();
    const std::int64_t local = LocalNow() - 1;
    const std::int64_t left = (Whole(local) + 1) * Day - local;
    // The day on which summer time begins or ends has an hour less or more.
    return left + engine::Clock::ZoneOffset(now) - engine::Clock::ZoneOffset(now + left);
}

int Days::OfMonth(std::int64_t start) {
    return static_cast<int>(Utc() - UtcAt(start));
}

int Days::OfReturn(std::int64_t start) {
    return static_cast<int>(Whole(DateTimeUtils::GetCurrentTime() - start));
}

int Days::OfReturnWindow(std::int64_t start) {
    return static_cast<int>(Whole(DateTimeUtils::GetCurrentTime() - DateOf(start)));
}

std::int64_t Days::StartOfReturnWindow(std::int64_t start, int day) {
    return DateOf(start) + day * Day;
}

int Days::OfParty(std::int64_t start) {
    return OfReturn(start) + 1;
}

}  // namespace events
