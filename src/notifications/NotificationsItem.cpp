#include "notifications/NotificationsItem.h"

#include "notifications/NotificationsController.h"

namespace notifications {

FIELDS(NotificationsItem, notificationKey, title, body, isEnabled, source)

void NotificationsItem::Schedule(std::int64_t time, const std::string& text) const {
    NotificationsController::Instance()->ScheduleLocalNotification(time, title.ToString(), text,
                                                                   source);
}

void NotificationsItem::ScheduleBefore(std::int64_t end, std::int64_t timeToEnd,
                                       const std::string& text) const {
    if (NotificationsController::NotAtNight(end - timeToEnd) < end) {
        Schedule(end - timeToEnd, text);
    }
}

}  // namespace notifications
