#include "events/tournaments/TournamentEventItem.h"
#include "notifications/NotificationsItem.h"
#include "notifications/RunningEvent.h"

namespace notifications {

// Of one table.
struct TableTime {
    REFLECTED()
    events::TournamentType type{};
    int timeToEnd = 0;  // seconds before it is cleared
    NotificationsLocalizationPair body;
};

FIELDS(TableTime, type, timeToEnd, body)

// A tournament's table is cleared soon.
class NotificationsTournamentsEndItem : public NotificationsItem {
    REFLECTED(NotificationsItem)

    std::string eventItem;  // empty: whatever tournament runs
    std::vector<TableTime> timesToEnd;

    void Notify() const override {
        for (const events::TournamentEventItem* event : RunningEvents<events::TournamentEventItem>(
                 [this](const auto& one) { return eventItem.empty() || one.id == eventItem; })) {
            for (const TableTime& table : timesToEnd) {
                const events::TournamentPart* part = event->GetTournamentPartByType(table.type);
                if (part && part->EndTime > 0) {
                    ScheduleBefore(part->EndTime, table.timeToEnd, table.body.ToString());
                }
            }
        }
    }
};

FIELDS(NotificationsTournamentsEndItem, eventItem, timesToEnd)

}  // namespace notifications
