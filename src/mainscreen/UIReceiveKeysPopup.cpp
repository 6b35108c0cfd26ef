#include "ui/screen/IGameScreen.h"
#include "ui/windows/UISimpleWindow.h"

namespace mainscreen {

// Tells where stars come from.
class UIReceiveKeysPopup : public ui::UISimpleWindow {
    REFLECTED(ui::UISimpleWindow)

    void OnContinueButtonClick() {
        CloseWindow();
        ui::IGameScreen::Find()->StartLevelOf(core::Match3Type::Default, "");
    }
};

FIELDS(UIReceiveKeysPopup)
METHODS(UIReceiveKeysPopup, OnContinueButtonClick)

}  // namespace mainscreen
