#pragma once

#include "events/parts/RewardPart.h"
#include "events/tournaments/TournamentEventItem.h"

namespace events {

// Gifts for so many points at the event's table, beside that for the seat. What is due comes by
// itself in the park, behind the event's window, or at its end.
class ChipTournamentRewardPart : public RewardPart {
    REFLECTED(RewardPart)

    bool _isAutoOpenReward = true;

    // The most that there has been: the table is cleared before the last gift is given.
    int GetCollectedChipCount() const;
    bool IsNewRewardReceived() const { return FindDue(GetCollectedChipCount()) >= 0; }

    void OnInit() override;
    void UpdateEvent() override;
    void EndEvent() override;
    void Load(const EventData::SEvent& record) override;
    void Save(EventData::SEvent& record) const override;

protected:
    virtual void CheckForNewRewardReceived();
    virtual int CountNow() const;
    void ShowAndHandOut();

    TournamentPart* Table() const { return _tournamentPart; }

private:
    void Look();

    engine::Ref<TournamentEventItem> _tournament;
    engine::Ref<TournamentPart> _tournamentPart;
    int collected = 0;
};

}  // namespace events
