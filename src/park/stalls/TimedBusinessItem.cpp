#include "park/stalls/TimedBusinessItem.h"

#include "core/util/DateTimeUtils.h"
#include "core/util/SavedTime.h"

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
    return GetTime() - core::SavedTime::Since(StartTime);
}

}  // namespace park
