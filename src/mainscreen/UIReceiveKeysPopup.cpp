#include "ui/screen/IGameScreen.h"
#include "ui/windows/UIPopupWindow.h"

namespace mainscreen {

// Tells where stars come from.
class UIReceiveKeysPopup : public ui::UIPopupWindow {
    REFLECTED(ui::UIPopupWindow)

    void OnContinueButtonClick() {
        CloseWindow();
        ui::IGameScreen::Find()->StartLevelOf(core::Match3Type::Default, "");
    }
};

FIELDS(UIReceiveKeysPopup)
METHODS(UIReceiveKeysPopup, OnContinueButtonClick)

}  // namespace mainscreen
