#include <algorithm>
#include <set>

#include "notifications/NotificationsItem.h"
#include "notifications/RunningEvent.h"

namespace notifications {

// The same for several events. What ends together is said once.
class NotificationsSeveralEventsEndItem : public NotificationsItem {
    REFLECTED(NotificationsItem)

    std::vector<std::string> eventItems;  // empty: all that have an icon
    int timeToEnd = 0;                    // seconds before that

    void Notify() const override {
        std::set<std::int64_t> times;
        for (const events::EventItem* event :
             RunningEvents<events::EventItem>([this](const auto& one) { return IsMeant(one); })) {
            times.insert(event->EndDate() - timeToEnd);
        }
        for (const std::int64_t time : times) {
            Schedule(time);
        }
    }

private:
    bool IsMeant(const events::EventItem& event) const {
        const bool isListed = eventItems.empty() ? event.notificationObject != nullptr
                                                 : std::ranges::count(eventItems, event.id) > 0;
        return isListed && event.IsTimedEvent();
    }
};

FIELDS(NotificationsSeveralEventsEndItem, eventItems, timeToEnd)

}  // namespace notifications
