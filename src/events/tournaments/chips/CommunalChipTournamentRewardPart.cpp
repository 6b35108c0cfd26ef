#include "engine/base/IfAlive.h"
#include "events/tournaments/chips/ChipTournamentRewardPart.h"

namespace events {

// The same for what everybody at the table has won together.
class CommunalChipTournamentRewardPart : public ChipTournamentRewardPart {
    REFLECTED(ChipTournamentRewardPart)

protected:
    int CountNow() const override { return Table() ? Table()->CommunalScore : 0; }

    void CheckForNewRewardReceived() override {
        if (Table() && !IsAllRewardsReceived()) {
            Table()->GetLeaderBoard(
                [check = engine::IfAlive(this, &CommunalChipTournamentRewardPart::Check)](
                    const TournamentLeaderBoardData*) { check(); });
        }
    }

private:
    void Check() { ChipTournamentRewardPart::CheckForNewRewardReceived(); }
};

FIELDS(CommunalChipTournamentRewardPart)

}  // namespace events
