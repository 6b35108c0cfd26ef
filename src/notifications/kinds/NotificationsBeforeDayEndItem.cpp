#include "core/util/DateTimeUtils.h"
#include "engine/base/Clock.h"
#include "notifications/NotificationsItem.h"
#include "notifications/RunningEvent.h"

namespace notifications {

// Each day of an event ends, by UTC, but for the last.
class NotificationsBeforeDayEndItem : public NotificationsItem {
    REFLECTED(NotificationsItem)

    std::string eventItem;
    int timeToEnd = 0;  // seconds before that

    void Notify() const override {
        using engine::Clock::Day;
        const events::EventItem* event = RunningEvent(eventItem);
        if (!event) {
            return;
        }
        const std::int64_t now = core::DateTimeUtils::GetCurrentTime();
        const std::int64_t endOfToday = now - now % Day + Day - 1;
        for (int day = 1; now + day * Day < event->EndDate(); ++day) {
            ScheduleBefore(endOfToday + day * Day, timeToEnd);
        }
    }
};

FIELDS(NotificationsBeforeDayEndItem, eventItem, timeToEnd)

}  // namespace notifications
