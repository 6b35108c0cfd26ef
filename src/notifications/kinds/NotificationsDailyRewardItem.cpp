#include "core/util/DateTimeUtils.h"
#include "events/SpecialEventItem.h"
#include "events/calendar/DailyRewardEventPart.h"
#include "notifications/NotificationsItem.h"
#include "notifications/RunningEvent.h"

namespace notifications {

// The next page of an event's calendar has waited for half a day.
class NotificationsDailyRewardItem : public NotificationsItem {
    REFLECTED(NotificationsItem)

    std::string eventId;

    void Notify() const override {
        constexpr std::int64_t HalfADay = 12 * 60 * 60;
        const auto* event = RunningEvent<events::SpecialEventItem>(eventId);
        const auto* calendar = event ? event->GetPart<events::DailyRewardEventPart>() : nullptr;
        const std::int64_t seconds = calendar ? calendar->GetSecondsToNextReward() : 0;
        if (seconds != 0) {
            Schedule(core::DateTimeUtils::GetCurrentTime() + seconds + HalfADay);
        }
    }
};

FIELDS(NotificationsDailyRewardItem, eventId)

}  // namespace notifications
