#include <algorithm>
#include <set>

#include "events/parts/RewardPart.h"
#include "events/tournaments/TournamentEventItem.h"
#include "notifications/NotificationsItem.h"
#include "notifications/RunningEvent.h"

namespace notifications {

// The same for several events. What ends together is said once.
class NotificationsSeveralEventsEndItem : public NotificationsItem {
    REFLECTED(NotificationsItem)

    std::vector<std::string> eventItems;  // empty: all that have an icon
    int timeToEnd = 0;                    // seconds before that

    void Notify() const override {
        std::set<std::int64_t> ends;
        for (const events::EventItem* event :
             RunningEvents<events::EventItem>([this](const auto& one) { return IsMeant(one); })) {
            ends.insert(event->EndDate());
        }
        for (const std::int64_t end : ends) {
            ScheduleBefore(end, timeToEnd);
        }
    }

private:
    bool IsMeant(const events::EventItem& event) const {
        const bool isListed = eventItems.empty() ? event.notificationObject != nullptr
                                                 : std::ranges::count(eventItems, event.id) > 0;
        return isListed && event.IsTimedEvent() && !HasAllGifts(event);
    }
    // Then there is no hurry. A table has others besides.
    static bool HasAllGifts(const events::EventItem& event) {
        const auto* composite = dynamic_cast<const events::CompositeEventItem*>(&event);
        const auto* gifts = composite ? composite->GetPart<events::RewardPart>() : nullptr;
        return gifts && gifts->IsAllRewardsReceived() &&
               !dynamic_cast<const events::TournamentEventItem*>(&event);
    }
};

FIELDS(NotificationsSeveralEventsEndItem, eventItems, timeToEnd)

}  // namespace notifications
