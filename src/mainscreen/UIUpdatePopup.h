#pragma once

#include "engine/canvas/Button.h"
#include "engine/canvas/Label.h"
#include "ui/windows/UIPopupWindow.h"

namespace mainscreen {

// Asks for a newer version of the game. Without a critical one the game doesn't go on.
class UIUpdatePopup : public ui::UIPopupWindow {
    REFLECTED(ui::UIPopupWindow)

    enum class UpdateType { SoftUpdate, HardUpdate };

    engine::Ref<engine::Label> updateText;
    engine::Ref<engine::Button> skipButton;
    engine::Ref<engine::Button> exitButton;
    UpdateType updateType = UpdateType::SoftUpdate;  // told by whoever opens it

    void OpenWindow() override;
    void TryCloseWindowByEscapeButton() override;
    void UpdateButtonAction();
    void ExitButtonAction();
    void SkipButtonAction() { ClosePopupAccepted(); }
};

}  // namespace mainscreen
