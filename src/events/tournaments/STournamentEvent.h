#pragma once

#include <string>
#include <vector>

#include "events/save/EventData.h"
#include "events/tournaments/TournamentType.h"

namespace events {

// What a TournamentEventItem remembers. A kind of tournament that remembers more derives from it.
struct STournamentEvent : EventData::SEvent {
    struct STournamentPart {
        REFLECTED()
        std::string id;
        TournamentType type{};
        TournamentStatus status{};
        std::int64_t end = 0;
        int position = 0;
        int lastPosition = 0;
        int scores = 0;
        int lastScores = 0;
        int individual = 0;  // won for the player's team
    };

    REFLECTED(EventData::SEvent)
    int joined = 0;
    std::vector<STournamentPart> parts;
    // Won in a level that still shows what it pays.
    int onItsWay = 0;
    std::string win;  // which level that was
};

}  // namespace events
