#pragma once

#include "social/teams/TeamItem.h"
#include "social/teams/windows/TeamBadge.h"
#include "ui/windows/UIServicePopup.h"

namespace social {

// Asks whether the player wants to leave their team.
class UITeamLeaveServicePopup : public ui::UIServicePopup {
    REFLECTED(ui::UIServicePopup)
    static constexpr const char* File = "TeamLeaveServicePopup";

    engine::Ref<TeamBadge> badge;

    void Ask(const TeamItem& team, const std::function<void()>& accepted);

protected:
    void Ask(const TeamItem& team, const std::string& title, const std::function<void()>& accepted);
};

// Somebody's link leads to their team: does the player want to sit down there?
class UITeamInviteServicePopup : public UITeamLeaveServicePopup {
    REFLECTED(UITeamLeaveServicePopup)
    static constexpr const char* File = "TeamInviteServicePopup";

    void Invite(const TeamItem& invitingTeam, const std::function<void()>& accepted);
    void OnInfoButtonClick();

private:
    TeamItem team;
};

}  // namespace social
