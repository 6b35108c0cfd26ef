#include "events/tournaments/champions/ChampionsTournamentPart.h"
#include "events/tournaments/teams/TeamsTournamentEventItem.h"
#include "notifications/NotificationsItem.h"
#include "notifications/RunningEvent.h"

namespace notifications {

// Of one round.
struct RoundTime {
    REFLECTED()
    int round = 0;
    int timeToEnd = 0;  // seconds before it is over
    NotificationsLocalizationPair body;
};

FIELDS(RoundTime, round, timeToEnd, body)

// A round of the teams' cup is over soon. Who is out has nothing to win there.
class NotificationsChampionsTournamentItem : public NotificationsItem {
    REFLECTED(NotificationsItem)

    std::string eventItem;
    std::vector<RoundTime> timesToEnd;

    void Notify() const override {
        const auto* event = RunningEvent<events::TeamsTournamentEventItem>(eventItem);
        const auto* cup = event ? event->GetPart<events::ChampionsTournamentPart>() : nullptr;
        for (const RoundTime& one : timesToEnd) {
            if (cup && cup->TakesPoints() && cup->EndTime > 0 && cup->Round == one.round) {
                ScheduleBefore(cup->EndTime, one.timeToEnd, one.body.ToString());
            }
        }
    }
};

FIELDS(NotificationsChampionsTournamentItem, eventItem, timesToEnd)

}  // namespace notifications
