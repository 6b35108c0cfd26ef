#include "core/util/UIConstants.h"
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
    }
};

FIELDS(UITeamInfoPopup)
METHODS(UITeamInfoPopup, OnJoinButtonClick)

}  // namespace social
