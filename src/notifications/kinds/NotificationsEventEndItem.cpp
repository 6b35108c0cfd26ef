#include "notifications/NotificationsItem.h"
#include "notifications/RunningEvent.h"

namespace notifications {

// An event ends soon.
class NotificationsEventEndItem : public NotificationsItem {
    REFLECTED(NotificationsItem)

    std::string eventItem;
    int timeToEnd = 0;  // seconds before that

    void Notify() const override {
        if (const events::EventItem* event = RunningEvent(eventItem)) {
            ScheduleBefore(event->EndDate(), timeToEnd);
        }
    }
};

FIELDS(NotificationsEventEndItem, eventItem, timeToEnd)

}  // namespace notifications
