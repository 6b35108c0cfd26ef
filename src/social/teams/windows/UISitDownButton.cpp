#include "social/teams/windows/UISitDownButton.h"

#include "game/LevelLines.h"
#include "social/teams/TeamsController.h"
#include "social/teams/windows/AskAboutTeam.h"
#include "ui/toolkit/IfThere.h"

namespace social {

FIELDS(UISitDownButton, joinButton, requestButton, requestButtonGrey, maxMembers)
METHODS(UISitDownButton, OnJoinButtonClick, OnGreyRequestButtonClick)

void UISitDownButton::WhenCreated() {
    TeamsController::Instance().OnRequestTeam.Add(this, [this](int) { Refresh(); });
}

void UISitDownButton::Show(const TeamItem& shown) {
    team = shown;
    Refresh();
}

void UISitDownButton::Refresh() {
    const TeamsController& teams = TeamsController::Instance();
    const MyTeamItem* mine = teams.CurrentTeam();
    const bool isFull = team.membersCount >= teams.maxTeamMembers;
    const bool isPossible = !isFull && !(mine && mine->id == team.id);
    const bool isClosed = team.Type() == TeamType::Closed;
    const bool isAsked = teams.IsRequestSent(team.id);
    joinButton->SetActive(isPossible && !isClosed);
    requestButton->SetActive(isPossible && isClosed && !isAsked);
    requestButtonGrey->SetActive(isPossible && isClosed && isAsked);
    ui::SetActiveIfThere(maxMembers, isFull);
}

void UISitDownButton::OnJoinButtonClick() {
    TeamsController& teams = TeamsController::Instance();
    if (game::LevelLines::Instance()->GetMatch3Level() < team.minLevel) {
        TeamsController::ShowHint("Teams.Conditions.LowLevel");
    } else if (!teams.CurrentTeam()) {
        teams.JoinTeam(team.id);
    } else {
        AskAboutTeam(team.Type() == TeamType::Closed ? "Teams.AskRequestTeam" : "Teams.AskJoinTeam",
                     [&teams, id = team.id] { teams.JoinTeam(id); });
    }
}

void UISitDownButton::OnGreyRequestButtonClick() {
    TeamsController::ShowHint("Teams.RequestAlreadySent");
}

}  // namespace social
