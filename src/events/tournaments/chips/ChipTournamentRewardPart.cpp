#include "events/tournaments/chips/ChipTournamentRewardPart.h"

#include <algorithm>

#include "core/util/Whereabouts.h"

namespace events {

FIELDS(ChipTournamentRewardPart, _isAutoOpenReward)

void ChipTournamentRewardPart::OnInit() {
    RewardPart::OnInit();
    _tournament = dynamic_cast<TournamentEventItem*>(EventItem.Get());
    _tournamentPart = EventItem->GetPart<TournamentPart>();
    EventItem->OnUpdateEvent.RemoveAll(this);
    EventItem->OnUpdateEvent.Add(this, &ChipTournamentRewardPart::Look);
}

// --- counting

int ChipTournamentRewardPart::CountNow() const {
    return _tournamentPart ? _tournamentPart->Scores : 0;
}

int ChipTournamentRewardPart::GetCollectedChipCount() const {
    return std::max(collected, CountNow());
}

void ChipTournamentRewardPart::Load(const EventData::SEvent& record) {
    RewardPart::Load(record);
    collected = record.progress;
}

void ChipTournamentRewardPart::Save(EventData::SEvent& record) const {
    RewardPart::Save(record);
    record.progress = GetCollectedChipCount();
}

// --- gifts

void ChipTournamentRewardPart::UpdateEvent() {
    RewardPart::UpdateEvent();
    Look();
}

// The server may have told more.
void ChipTournamentRewardPart::Look() {
    collected = GetCollectedChipCount();
    const bool takesPart = _tournamentPart && _tournamentPart->Scores > 0;
    if (_isAutoOpenReward && takesPart) {
        CheckForNewRewardReceived();
    }
}

void ChipTournamentRewardPart::CheckForNewRewardReceived() {
    if (IsNewRewardReceived()) {
        EventItem->Afterwards([this] { ShowAndHandOut(); });
    }
}

void ChipTournamentRewardPart::ShowAndHandOut() {
    if (IsNewRewardReceived() && core::Whereabouts::IsInPark()) {
        _tournament->ShowPopupInQueue();
        PayOut(GetCollectedChipCount());
    }
}

void ChipTournamentRewardPart::EndEvent() {
    RewardPart::EndEvent();
    PayOut(GetCollectedChipCount());
}

}  // namespace events
