#pragma once

#include "engine/canvas/Button.h"
#include "engine/canvas/Label.h"
#include "ui/windows/UIPopupWindow.h"

namespace ui {

// Asks for a newer version of the game. Without a critical one the game doesn't go on.
class UIUpdatePopup : public UIPopupWindow {
    REFLECTED(UIPopupWindow)
    static constexpr const char* File = "UpdatePopup";

    enum class UpdateType { SoftUpdate, HardUpdate };

    engine::Ref<engine::Label> updateText;
    engine::Ref<engine::Button> skipButton;
    engine::Ref<engine::Button> exitButton;
    UpdateType updateType = UpdateType::SoftUpdate;  // told by whoever opens it

    // Builds below `least` can't be played any more, those below `newest` should be renewed.
    // `goOn` is called as soon as the player may play.
    static void CheckVersion(int least, int newest, std::function<void()> goOn);
    // False where there are no windows, as while a computer plays.
    static bool Ask(UpdateType type, core::PopupCallback callback = nullptr);

    void OpenWindow() override;
    void TryCloseWindowByEscapeButton() override;
    void UpdateButtonAction();
    void ExitButtonAction();
    void SkipButtonAction() { ClosePopupAccepted(); }
};

}  // namespace ui
