#pragma once

#include "events/tournaments/TournamentPart.h"

namespace events {

// A table at which teams sit: `Scores` and `Position` are the team's.
class TeamTournamentPart : public TournamentPart {
    REFLECTED(TournamentPart)

    int IndividualScore = 0;  // what the player has won for the team

    void Add(int scores) override;
    void InitializeByData(const UserTournamentData& data, TournamentStatus status) override;
    void Leave() override;

protected:
    void Read(const STournamentEvent::STournamentPart& saved) override;
    STournamentEvent::STournamentPart Write() const override;
    void SendAnalytics() const override;
};

// ... with gifts for the teams' places. Whoever has helped gets theirs.
class TeamsTournamentRewardPart : public TeamTournamentPart {
    REFLECTED(TeamTournamentPart)

    void ProcessComplete(Done done) override { CloseTable(std::move(done)); }

protected:
    bool IsRewardDue() const override { return IndividualScore > 0; }
};

// What the team must win together. It is the same for all who have helped, as soon as it is
// reached.
class TeamsChestPart : public TeamsTournamentRewardPart {
    REFLECTED(TeamsTournamentRewardPart)

    int target = 0;  // as the server says, with the list of who has won what

    game::ProductsPack* GetReward(int) override { return TeamsTournamentRewardPart::GetReward(0); }
    // Who has thrown in how much.
    void GetLeaderBoard(BoardCallback callback) override;

protected:
    std::string ResultPopup() const override { return "PotFullPopup"; }

private:
    void AskForGift();  // somebody else may have thrown in the last carrot
};

}  // namespace events
