#pragma once

#include "events/tournaments/teams/TeamTournamentPart.h"

namespace events {

// A round of the teams' cup. Whoever has helped has something from it, won or lost.
class ChampionsTournamentPart : public TeamsTournamentRewardPart {
    REFLECTED(TeamsTournamentRewardPart)
    static constexpr int MAX_ROUND = 3;

    std::vector<RewardEventData> loseRewards;  // `level` 0 is for the first round

    int Round = 0;      // 0: the cup hasn't begun
    int LoseRound = 0;  // in which the team has lost; 0: none
    int WinRound = 0;
    bool TeamExist = false;  // the team takes part, or did until it lost

    bool TakesPoints() const override;  // not once the team is out: there is no table for it
    game::ProductsPack* GetReward() override;
    void InitializeByData(const UserTournamentData& data, TournamentStatus status) override;

protected:
    std::string ResultPopup() const override {
        return LoseRound > 0 ? "LadleLostPopup" : "LadleWonPopup";
    }
    void SendAnalytics() const override;
};

}  // namespace events
