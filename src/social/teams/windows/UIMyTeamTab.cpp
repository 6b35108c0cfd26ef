#include "social/teams/TeamsController.h"
#include "social/teams/windows/UITeamLeaveServicePopup.h"
#include "ui/toolkit/ITab.h"
#include "ui/windows/UIMainController.h"

namespace social {

// The page of the player's own team, with the ways to change it and out of it.
class UIMyTeamTab : public engine::Component, public ui::ITab {
    REFLECTED(engine::Component)

    void OpenTab() override { Object().SetActive(true); }
    void CloseTab() override { Object().SetActive(false); }

    void OnLeaveTeamButtonClick() {
        const MyTeamItem* team = TeamsController::Instance().CurrentTeam();
        auto* popup = ui::Window<UITeamLeaveServicePopup>();
        if (team && popup) {
            popup->Ask(*team, [] { TeamsController::Instance().LeaveTeam(); });
        }
    }
    void OnInviteButtonClick() { TeamsController::Instance().InviteByShare(); }
};

FIELDS(UIMyTeamTab, id)
METHODS(UIMyTeamTab, OnLeaveTeamButtonClick, OnInviteButtonClick)

}  // namespace social
