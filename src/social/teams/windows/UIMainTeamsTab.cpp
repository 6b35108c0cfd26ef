#include "social/teams/windows/UIMainTeamsTab.h"

#include "account/ConnectionUtility.h"
#include "social/teams/TeamsController.h"

namespace social {

FIELDS(UIMainTeamsTab, id, noInternetConnection, noTeamGroup, inTeamGroup, badges, names,
       parentWindow)

static TeamsController& Teams() {
    return TeamsController::Instance();
}

bool UIMainTeamsTab::IsAvailable() const {
    return Teams().IsAvailable();
}

void UIMainTeamsTab::InitTab() {
    for (const engine::Ref<ui::TabGroup>& group : {noTeamGroup, inTeamGroup}) {
        group->parentWindow = parentWindow;
        group->Init();
    }
    Teams().OnCreateTeam.Add(this, &UIMainTeamsTab::OpenTeam);
    Teams().OnJoinTeam.Add(this, &UIMainTeamsTab::OpenTeam);
    Teams().OnUpdateTeam.Add(this, &UIMainTeamsTab::ShowTeam);
    Teams().OnMyTeamReady.Add(this, [this](const MyTeamItem&) { ShowTeamAtLast(); });
    Teams().OnLeaveTeam.Add(this, &UIMainTeamsTab::OpenAnew);
    account::GameServer::Instance().OnSignOfLife.Add(this, &UIMainTeamsTab::WhenBackOnline);
}

void UIMainTeamsTab::OpenTab() {
    Object().SetActive(true);
    if (!account::ConnectionUtility::IsConnected()) {
        NoInternet();
        return;
    }
    noInternetConnection->SetActive(false);
    if (!IsOpened) {
        IsOpened = true;
        Choose();
    }
    Teams().RefreshMyTeam();
}

// Who looks at the window needn't close it first.
void UIMainTeamsTab::WhenBackOnline() {
    if (noInternetConnection->IsActive()) {
        OpenTab();
    }
}

void UIMainTeamsTab::Choose() {
    const bool hasTeam = Teams().CurrentTeam() != nullptr;
    ShowGroup(hasTeam);
    (hasTeam ? inTeamGroup : noTeamGroup)->OpenTab(0);
    ShowTeam();
}

void UIMainTeamsTab::ShowGroup(bool hasTeam) {
    inTeamGroup->SetActive(hasTeam);
    noTeamGroup->SetActive(!hasTeam);
}

// While the window is closed there is nothing to show: the next opening begins anew.
void UIMainTeamsTab::OpenAnew() {
    if (IsOpened) {
        Choose();
    }
}

void UIMainTeamsTab::OpenTeam() {
    if (IsOpened) {
        Choose();
        inTeamGroup->OpenTab(static_cast<int>(Page::Team));
    }
}

void UIMainTeamsTab::ShowTeam() {
    const MyTeamItem* team = Teams().CurrentTeam();
    if (!team) {
        return;
    }
    for (TeamBadge* badge : badges) {
        badge->ShowMine();
    }
    for (engine::Label* name : names) {
        name->SetText(team->name);
    }
}

// Somebody may have let the player in while they looked for another one.
void UIMainTeamsTab::ShowTeamAtLast() {
    IsOpened && noTeamGroup->Object().IsOn() ? Choose() : ShowTeam();
}

void UIMainTeamsTab::NoInternet() {
    noInternetConnection->SetActive(true);
    IsOpened = false;
    ShowGroup(false);
    noTeamGroup->OpenTab(0);
}

}  // namespace social
