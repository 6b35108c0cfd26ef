#include "events/tournaments/teams/TeamsTournamentEventItem.h"

#include <algorithm>

#include "analytics/AnalyticsController.h"
#include "analytics/DTOTeam.h"
#include "analytics/DTOTeamTournament.h"
#include "core/util/UIConstants.h"
#include "events/tournaments/TournamentGameServer.h"
#include "events/tournaments/champions/ChampionsTournamentPart.h"
#include "social/teams/TeamsController.h"
#include "ui/windows/UIMainController.h"

namespace events {

using social::TeamsController;

FIELDS(TeamsTournamentEventItem)

bool TeamsTournamentEventItem::UserInTeam() {
    return TeamsController::Instance().CurrentTeam() != nullptr;
}

bool TeamsTournamentEventItem::IsRuning() const {
    return UserInTeam() &&
           std::ranges::any_of(GetParts<TournamentPart>(), &TournamentPart::TakesPoints);
}

// Whoever has lost their team in the middle of a level has won for nobody. Statistics want to know
// what brings a team through the cup.
void TeamsTournamentEventItem::AddScores(int scores, const std::string& source) {
    TournamentEventItem::AddScores(UserInTeam() ? scores : 0, source);
    const auto* cup = GetPart<ChampionsTournamentPart>();
    const social::MyTeamItem* team = TeamsController::Instance().CurrentTeam();
    if (cup && team && scores > 0) {
        analytics::DTOTournamentProgress progress;
        progress.stage = cup->Round;
        progress.teamId = team->id;
        progress.amount = scores;
        progress.source = source;
        analytics::AnalyticsController::Call(&analytics::ITeamTournamentHandler::TournamentProgress,
                                             progress);
    }
}

void TeamsTournamentEventItem::Init() {
    TournamentEventItem::Init();
    TeamsController::Instance().OnLeaveTeam.Add(this, &TeamsTournamentEventItem::OnLeaveTeam);
    // The next level counts at the team's table already.
    TeamsController::Instance().OnMyTeamReady.Add(
        this, [this](const social::MyTeamItem&) { UpdateTournaments(); });
}

bool TeamsTournamentEventItem::IsAvailable() {
    return !TeamsController::Instance().isDisable && TournamentEventItem::IsAvailable();
}

void TeamsTournamentEventItem::OnLeaveTeam() {
    SetJoined(false);
    for (TournamentPart* table : GetParts<TournamentPart>()) {
        table->Leave();
    }
    TournamentGameServer::Instance().ForgetTournaments();
    TournamentGameServer::Instance().SetDirtyLeaderBoards();
    OnUpdateEvent();
}

void TeamsTournamentEventItem::ShowPopup() {
    if (UserInTeam()) {
        TournamentEventItem::ShowPopup();
    } else if (auto* find = ui::UIMainController::FindWindow(core::UIConstants::POPUP_TEAM_INFO)) {
        using Join = analytics::DTOJoinTeam;
        Join::triggeredByAction = Join::TOURNAMENT_WINDOW;
        find->OpenWindow();
    }
}

}  // namespace events
