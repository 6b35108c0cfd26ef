#include "social/teams/windows/UITeamItemInfoPopup.h"

#include "core/localization/Language.h"
#include "engine/base/Format.h"
#include "engine/data/FieldText.h"
#include "social/teams/TeamsController.h"
#include "social/teams/windows/ShowRows.h"

namespace social {

FIELDS(UITeamItemInfoPopup, badge, nameText, descriptionText, minLevelText, ratingText,
       membersCountText, typeText, sitDown, uiTeamMemberTemplate, uiTeamMembersRoot, waitBlock)

// Whoever has sat down sees their own team instead.
void UITeamItemInfoPopup::WhenCreated() {
    UIPopupWindow::WhenCreated();
    TeamsController& teams = TeamsController::Instance();
    teams.OnTeamMembersReady.Add(this, &UITeamItemInfoPopup::OnTeamMembersReady);
    teams.OnJoinTeam.Add(this, [this] {
        if (IsWindowVisible()) {
            ClosePopupAccepted();
        }
    });
}

void UITeamItemInfoPopup::SetTeam(const TeamItem& shown) {
    team = shown;
    TeamsController& teams = TeamsController::Instance();
    const auto say = [](const std::string& key) { return core::Language::Get(key, "Journal"); };
    badge->Show(team.badge);
    nameText->SetText(team.name);
    descriptionText->SetText(team.description);
    minLevelText->SetText(engine::Format(say("Teams.FromLevel"), team.minLevel));
    ratingText->SetText(std::to_string(team.rating));
    membersCountText->SetText(engine::Format("{0} / {1}", team.membersCount, teams.maxTeamMembers));
    typeText->SetText(say("Teams.TeamType." + engine::NameOf(team.Type())));
    sitDown->Show(team);
    ShowRows(rows, *uiTeamMemberTemplate, *uiTeamMembersRoot, std::vector<TeamMemberItem>());
    waitBlock->SetActive(true);
    teams.GetTeamMembers(team);
}

void UITeamItemInfoPopup::OnTeamMembersReady(const TeamItem& of,
                                             const std::vector<TeamMemberItem>& members) {
    if (of.id == team.id) {
        waitBlock->SetActive(false);
        ShowRows(rows, *uiTeamMemberTemplate, *uiTeamMembersRoot, members);
    }
}

}  // namespace social
