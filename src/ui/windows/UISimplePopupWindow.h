/*
 * Adds a title and a captioned button to the popup; pressing the button answers Accepted.
 */
#pragma once

#include "engine/canvas/Label.h"
#include "ui/windows/UIPopupWindow.h"

namespace ui {

// A message with one button.
class UISimplePopupWindow : public UIPopupWindow {
    REFLECTED(UIPopupWindow)
    engine::Ref<engine::Label> titleTextElement;
    engine::Ref<engine::Label> buttonTextElement;

    using UIPopupWindow::OpenPopup;
    void OpenPopup(core::PopupCallback callback, const std::string& titleText,
                   const std::string& buttonText);
    // Escape answers Denied instead, through the inherited TryCloseWindowByEscapeButton.
    void OnAcceptButtonClick() { ClosePopupAccepted(); }
};

}  // namespace ui
