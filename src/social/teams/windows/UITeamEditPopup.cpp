#include "social/teams/TeamsController.h"
#include "social/teams/windows/UITeamCreatePopup.h"

namespace social {

// The founder changes the team.
class UITeamEditPopup : public UITeamCreatePopup {
    REFLECTED(UITeamCreatePopup)

    void OnSaveTeamButtonClick() {
        if (IsFine()) {
            TeamsController::Instance().UpdateTeam(teamNameInput->Text(), descriptionInput->Text(),
                                                   team.badge, team.Type(), team.minLevel);
            ClosePopupAccepted();
        }
    }

protected:
    void Fill() override {
        if (const MyTeamItem* mine = TeamsController::Instance().CurrentTeam()) {
            team = *mine;
        }
    }
};

FIELDS(UITeamEditPopup)
METHODS(UITeamEditPopup, OnSaveTeamButtonClick)

}  // namespace social
