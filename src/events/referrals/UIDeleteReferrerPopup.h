#pragma once

#include "engine/canvas/Label.h"
#include "ui/windows/UIPopupWindow.h"

namespace events {

// Asks whether an invited friend is to be taken off the list. The question names them.
class UIDeleteReferrerPopup : public ui::UIPopupWindow {
    REFLECTED(ui::UIPopupWindow)
    static constexpr const char* File = "DeleteReferralPopup";

    engine::Ref<engine::Label> mainTextElement;

    using UIPopupWindow::OpenPopup;
    void OpenPopup(core::PopupCallback callback, const std::string& mainText) {
        mainTextElement->SetText(mainText);
        OpenPopup(std::move(callback));
    }
};

}  // namespace events
