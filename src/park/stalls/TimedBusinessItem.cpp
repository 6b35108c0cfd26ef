#include "park/stalls/TimedBusinessItem.h"

#include <algorithm>

#include "core/util/DateTimeUtils.h"

namespace park {

FIELDS(TimedBusinessItem, time)

void TimedBusinessItem::Init() {
    BusinessItem::Init();
    Time = time;
}

void TimedBusinessItem::Restart() {
    StartTime = core::DateTimeUtils::GetCurrentTime();
}

std::int64_t TimedBusinessItem::GetLeftTime() {
    const std::int64_t now = core::DateTimeUtils::GetCurrentTime();
    // The clock was put back: nobody waits longer than once.
    StartTime = std::min(StartTime, now);
    return StartTime + GetTime() - now;
}

}  // namespace park
