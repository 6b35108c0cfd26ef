#pragma once

#include "events/dice/DiceEventPart.h"
#include "events/tournaments/STournamentEvent.h"
#include "events/tournaments/TournamentEventItem.h"
#include "events/tournaments/TournamentRewardPart.h"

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

    ui::WindowName startPopupName;              // a DiceTournamentStartDialog
    ui::WindowName endPopupName;                // a DiceTournamentEndDescriptionDialog
    ui::WindowName offerPopupName;              // a DiceOfferDialog
    ui::WindowName _tournamentRewardPopupName;  // a DiceBoardRewardDialog

    void ShowPopup() override;
    std::unique_ptr<EventData::SEvent> CreateNewSaveData() const override {
        return std::make_unique<DiceEventSaveItem>();
    }
};

// Its table. Who sat too far back for a gift is told so.
class DiceTournamentRewardPart : public TournamentRewardPart {
    REFLECTED(TournamentRewardPart)

    void ProcessComplete(Done done) override;

protected:
    std::string ResultPopup() const override;

private:
    const DiceTournamentEventItem& Event() const;
    void TellPlace();
};

}  // namespace events
