#pragma once

#include "events/tournaments/TournamentPart.h"

namespace events {

// A table with gifts. Of all events that run at the same time one has this part for a type: nobody
// closes a table that has none, and two would.
class TournamentRewardPart : public TournamentPart {
    REFLECTED(TournamentPart)

    void ProcessComplete(Done done) override { CloseTable(std::move(done)); }
};

}  // namespace events
