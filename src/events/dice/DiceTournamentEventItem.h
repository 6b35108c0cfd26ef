#pragma once

#include "events/dice/DiceEventPart.h"
#include "events/tournaments/STournamentEvent.h"
#include "events/tournaments/TournamentEventItem.h"

namespace events {

struct DiceEventSaveItem : STournamentEvent {
    REFLECTED(STournamentEvent)
    int position = 0;
    int lap = 0;
    std::vector<DiceGift> due;
    int fails = 0;  // levels that were lost since the last won one
};

// The dice board. Each step brings its player up at a table.
class DiceTournamentEventItem : public TournamentEventItem {
    REFLECTED(TournamentEventItem)

    std::unique_ptr<EventData::SEvent> CreateNewSaveData() const override {
        return std::make_unique<DiceEventSaveItem>();
    }
};

}  // namespace events
