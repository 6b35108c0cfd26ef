#pragma once

#include "engine/canvas/Label.h"
#include "ui/windows/UIPopupWindow.h"

namespace account {

// Invites the player to sign in to the friends' network, and says what that brings.
class UIFacebookloginPopUp : public ui::UIPopupWindow {
    REFLECTED(ui::UIPopupWindow)
    static constexpr const char* File = "FacebookSignIn";

    engine::Ref<engine::Label> _rewardMoneyLabel;
    bool needShowButton = false;  // once it is closed, the park has a button for that

    void OpenWindow() override;
    void OpenWindowWithShowButton();
    using UIPopupWindow::CloseWindow;
    void CloseWindow() override;
    void TryCloseWindowByEscapeButton() override { ClickCloseButton(); }

    void FbLoginButtonAction();
    void ClickCloseButton();
};

}  // namespace account
