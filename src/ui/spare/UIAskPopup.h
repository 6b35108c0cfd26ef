#pragma once

#include "ui/windows/UIPopupWindow.h"

namespace ui {

// A question with two answers.
class UIAskPopup : public UIPopupWindow {
    REFLECTED(UIPopupWindow)

    void OnContinueButtonAction() { ClosePopupAccepted(); }
    void OnCloseButtonAction() { ClosePopupDenied(); }
};

}  // namespace ui
