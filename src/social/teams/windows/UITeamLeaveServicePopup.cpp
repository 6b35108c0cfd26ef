#include "social/teams/windows/UITeamLeaveServicePopup.h"

#include "core/localization/Language.h"
#include "engine/base/Format.h"
#include "social/teams/windows/UITeamItemInfoPopup.h"
#include "ui/windows/UIMainController.h"

namespace social {

using core::Language;

FIELDS(UITeamLeaveServicePopup, badge)
FIELDS(UITeamInviteServicePopup)
METHODS(UITeamInviteServicePopup, OnInfoButtonClick)

void UITeamLeaveServicePopup::Ask(const TeamItem& team, const std::function<void()>& accepted) {
    Ask(team, Language::Get("Teams.AskLeaveTeam", "Journal"), accepted);
}

void UITeamLeaveServicePopup::Ask(const TeamItem& team, const std::string& title,
                                  const std::function<void()>& accepted) {
    badge->Show(team.badge);
    OpenPopup(
        [accepted](const core::PopupCallbackParameters& answer) {
            if (answer.CallbackType == core::PopupCallbackType::Accepted) {
                accepted();
            }
        },
        title, Language::Get("Teams.Yes", "Journal"), Language::Get("Teams.No", "Journal"));
}

void UITeamInviteServicePopup::Invite(const TeamItem& invitingTeam,
                                      const std::function<void()>& accepted) {
    team = invitingTeam;
    Ask(team, engine::Format(Language::Get("Teams.Window.Invite.Title", "Journal"), team.name),
        accepted);
}

void UITeamInviteServicePopup::OnInfoButtonClick() {
    ClosePopupDenied();
    if (auto* more = ui::Window<UITeamItemInfoPopup>()) {
        more->SetTeam(team);
        more->OpenPopup();
    }
}

}  // namespace social
