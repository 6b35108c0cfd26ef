#include "events/EventController.h"
#include "events/tournaments/teams/TeamsTournamentEventItem.h"
#include "game/products/ShownSource.h"

namespace events {

// Points for the player's team as a present. They count at once, as long as it takes part.
class TournamentScoreSource : public game::ShownSource, public game::ITrackIfCanBeDone {
    REFLECTED(game::ShownSource)

    std::string eventID;
    std::string sourceId;  // for statistics

    bool CanBeDone() const override {
        const TeamsTournamentEventItem* event = Event();
        return event && event->IsRuningAndActive();
    }
    void DoAction(int count) override {
        if (CanBeDone()) {
            Event()->AddScores(count, sourceId);
        }
    }
    int GetProductBalance() const override { return 0; }

private:
    TeamsTournamentEventItem* Event() const {
        return EventController::Find<TeamsTournamentEventItem>(eventID);
    }
};

FIELDS(TournamentScoreSource, eventID, sourceId)

}  // namespace events
