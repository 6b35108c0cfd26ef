#include "core/util/UIConstants.h"
#include "game/GameController.h"
#include "mainscreen/name/UIUserInputWindow.h"
#include "ui/windows/UIMainController.h"
#include "ui/windows/UIPopupWindow.h"

namespace social {

// Tells who has no team what one is, and leads to those that have room.
class UITeamInfoPopup : public ui::UIPopupWindow {
    REFLECTED(ui::UIPopupWindow)

    void OnJoinButtonClick() {
        ClosePopupAccepted();
        if (auto* teams = ui::UIMainController::FindWindow(core::UIConstants::WINDOW_TEAMS)) {
            teams->OpenWindow();
        }
        // The others want to know who sits down there.
        if (game::GameController::GetUserInput("name").empty()) {
            mainscreen::UIUserInputWindow::AskWhoPlays();
        }
    }
};

FIELDS(UITeamInfoPopup)
METHODS(UITeamInfoPopup, OnJoinButtonClick)

}  // namespace social
