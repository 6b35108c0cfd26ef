#include "core/util/DateTimeUtils.h"
#include "core/util/Settings.h"
#include "engine/base/Clock.h"
#include "engine/base/Format.h"
#include "notifications/NotificationsItem.h"
#include "settings/GameSettings.h"

namespace notifications {

// The player is away for as many days as bring a present on their return. They stand for {0}.
class NotificationsMissingForDayItem : public NotificationsItem {
    REFLECTED(NotificationsItem)

    void Notify() const override {
        using engine::Clock::Day;
        for (const int days : core::Settings::Get<settings::GameSettings>().rewardDays) {
            Schedule(core::DateTimeUtils::GetCurrentTime() + days * Day,
                     engine::Format(body.ToString(), days));
        }
    }
};

FIELDS(NotificationsMissingForDayItem)

}  // namespace notifications
