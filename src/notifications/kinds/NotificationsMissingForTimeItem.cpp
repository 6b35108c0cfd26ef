#include "core/util/DateTimeUtils.h"
#include "notifications/NotificationsItem.h"

namespace notifications {

struct MissingTime {
    REFLECTED()
    int time = 0;  // seconds
    NotificationsLocalizationPair body;
};

FIELDS(MissingTime, time, body)

// The player is away for so long.
class NotificationsMissingForTimeItem : public NotificationsItem {
    REFLECTED(NotificationsItem)

    std::vector<MissingTime> missingTimes;

    void Notify() const override {
        for (const MissingTime& missing : missingTimes) {
            Schedule(core::DateTimeUtils::GetCurrentTime() + missing.time, missing.body.ToString());
        }
    }
};

FIELDS(NotificationsMissingForTimeItem, missingTimes)

}  // namespace notifications
