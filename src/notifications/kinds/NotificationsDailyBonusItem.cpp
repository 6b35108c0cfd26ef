#include "core/util/DateTimeUtils.h"
#include "engine/base/Clock.h"
#include "engine/base/Format.h"
#include "events/attendance/DailyBonusController.h"
#include "notifications/NotificationsItem.h"
#include "settings/DailyBonusSettings.h"

namespace notifications {

// A gift of Attendance waits. Its day in the row stands for {0}.
class NotificationsDailyBonusItem : public NotificationsItem {
    REFLECTED(NotificationsItem)

    NotificationsLocalizationPair body24;  // a day after the player has left

    void Notify() const override {
        const auto* attendance = events::DailyBonusController::Instance();
        if (!attendance || attendance->day == 0) {
            return;
        }
        // The last gift was taken on a day whose next one brings another.
        using engine::Clock::Day;
        const auto& settings = events::DailyBonusController::Settings();
        const std::int64_t now = core::DateTimeUtils::GetCurrentTime();
        const std::int64_t due = core::DateTimeUtils::UnixTimeToLocalTime(attendance->lastTime) +
                                 Day + settings.offsetFixed;
        if (now < due && settings.offsetFixed > 0) {
            Schedule(due, engine::Format(body.ToString(), attendance->day));
        }
        if (settings.offset24 >= 1 &&
            now + settings.offset24 > due + settings.minOffsetDifference) {
            Schedule(now + settings.offset24, engine::Format(body24.ToString(), attendance->day));
        }
    }
};

FIELDS(NotificationsDailyBonusItem, body24)

}  // namespace notifications
