#include "events/dice/DiceTournamentEventItem.h"

#include "events/dice/DiceDialogs.h"
#include "events/tournaments/TableGifts.h"

namespace events {

FIELDS(DiceEventSaveItem, position, lap, due, fails)
FIELDS(DiceTournamentEventItem, startPopupName, endPopupName, offerPopupName,
       _tournamentRewardPopupName)
FIELDS(DiceTournamentRewardPart)

void DiceTournamentEventItem::ShowPopup() {
    const auto* board = GetPart<DiceEventPart>();
    const bool isNew = board && board->Position() == 0 && board->Lap() == 0;
    UIEventWindow* start = isNew ? FindPopup(startPopupName, Own::No) : nullptr;
    if (start) {
        Afterwards([start = engine::Ref(start)] {
            if (start) {
                start->OpenWindowInQueue();
            }
        });
    } else {
        TournamentEventItem::ShowPopup();
    }
}

// --- its table

const DiceTournamentEventItem& DiceTournamentRewardPart::Event() const {
    return dynamic_cast<const DiceTournamentEventItem&>(*EventItem);
}

std::string DiceTournamentRewardPart::ResultPopup() const {
    const std::string& own = Event()._tournamentRewardPopupName;
    return own.empty() ? TournamentRewardPart::ResultPopup() : own;
}

void DiceTournamentRewardPart::ProcessComplete(Done done) {
    // The same table comes again when the server wasn't reached.
    if (Scores > 0 && !HasReward() && !TableGifts::IsGiven(Id)) {
        TableGifts::MarkGiven(Id);
        TellPlace();
    }
    TournamentRewardPart::ProcessComplete(std::move(done));
}

void DiceTournamentRewardPart::TellPlace() {
    auto* end = dynamic_cast<DiceTournamentEndDescriptionDialog*>(
        EventItem->FindPopup(Event().endPopupName, CompositeEventItem::Own::No));
    if (end) {
        end->Describe(Position, rewards.empty() ? 0 : rewards.back().level + 1);
        end->OpenWindowInQueue();
    }
}

}  // namespace events
