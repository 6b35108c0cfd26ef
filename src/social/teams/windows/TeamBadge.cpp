#include "social/teams/windows/TeamBadge.h"

#include "social/teams/TeamsController.h"

namespace social {

FIELDS(TeamBadge, shield, symbol)

void TeamBadge::Show(int badge) {
    const TeamsController& teams = TeamsController::Instance();
    shield->picture = teams.BadgeBack(badge);
    symbol->picture = teams.BadgeIcon(badge);
    symbol->Object().SetActive(true);
}

void TeamBadge::ShowNone() {
    shield->picture = TeamsController::Instance().BadgeNoTeamBack;
    symbol->Object().SetActive(false);
}

void TeamBadge::ShowMine() {
    const MyTeamItem* team = TeamsController::Instance().CurrentTeam();
    team ? Show(team->badge) : ShowNone();
}

}  // namespace social
