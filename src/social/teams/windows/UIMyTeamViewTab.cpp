#include "social/teams/windows/UIMyTeamViewTab.h"

#include "core/localization/Language.h"
#include "engine/base/Format.h"
#include "engine/data/FieldText.h"
#include "social/teams/TeamsController.h"
#include "social/teams/windows/ShowRows.h"

namespace social {

FIELDS(UIMyTeamViewTab, raitingText, necessaryLevelText, teamTypeText, membersCountText, hats,
       uiTeamMemberTemplate, uiTeamMembersRoot, editBtn, waitBlock, alone)

void UIMyTeamViewTab::WhenCreated() {
    TeamsController& teams = TeamsController::Instance();
    teams.OnTeamMembersReady.Add(this, [this](const TeamItem&, const auto&) { UpdateUI(); });
    teams.OnUpdateTeam.Add(this, &UIMyTeamViewTab::UpdateUI);
    // Somebody may have come or gone. What they have said waits for whoever opens the chat.
    teams.OnCheckNewChatMessages.Add(this, [this, &teams](bool areThereNew) {
        if (areThereNew && Object().IsActive()) {
            teams.LookWhoIsThere();
        }
    });
}

void UIMyTeamViewTab::UpdateUI() {
    const TeamsController& teams = TeamsController::Instance();
    const MyTeamItem* team = teams.CurrentTeam();
    if (!team) {
        return;
    }
    const auto say = [](const std::string& key) { return core::Language::Get(key, "Journal"); };
    raitingText->SetText(std::to_string(team->rating));
    necessaryLevelText->SetText(engine::Format(say("Teams.FromLevel"), team->minLevel));
    teamTypeText->SetText(say("Teams.TeamType." + engine::NameOf(team->Type())));
    membersCountText->SetText(
        engine::Format("{0} / {1}", team->memberItems.size(), teams.maxTeamMembers));
    editBtn->SetActive(teams.IsCreater());
    waitBlock->SetActive(team->memberItems.empty());
    alone->SetActive(team->memberItems.size() == 1);
    ShowMembers(*team);
}

void UIMyTeamViewTab::ShowMembers(const MyTeamItem& team) {
    ShowRows(rows, *uiTeamMemberTemplate, *uiTeamMembersRoot, team.memberItems);
    for (UITeamMemberItem* row : rows) {
        row->OnChosen.RemoveAll(this);
        row->OnChosen.Add(this, &UIMyTeamViewTab::HideDeleteButtons);
    }
    for (std::size_t i = 0; i < hats.size(); ++i) {
        hats[i]->SetActive(i < team.memberItems.size());
    }
}

void UIMyTeamViewTab::HideDeleteButtons() {
    for (UITeamMemberItem* row : rows) {
        row->DisableDeleteButtons();
    }
}

}  // namespace social
