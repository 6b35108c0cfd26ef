#pragma once

#include "events/tournaments/TournamentEventItem.h"

namespace events {

// A tournament of teams: what its members win adds up. Who has no team takes no part, and the icon
// leads to one. Who leaves theirs begins anew in the next.
class TeamsTournamentEventItem : public TournamentEventItem {
    REFLECTED(TournamentEventItem)

    static bool UserInTeam();

    bool IsRuning() const override;  // not once the team has its gift

    using TournamentEventItem::AddScores;
    void AddScores(int scores, const std::string& source) override;

    void Init() override;
    bool IsAvailable() override;
    void ShowPopup() override;

private:
    void OnLeaveTeam();
};

}  // namespace events
