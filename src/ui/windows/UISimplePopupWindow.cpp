/*
 * Opens the popup at once through the inherited OpenPopup, which takes the callback, and then sets
 * the texts of title and button.
 */
#include "ui/windows/UISimplePopupWindow.h"

namespace ui {

FIELDS(UISimplePopupWindow, titleTextElement, buttonTextElement)
METHODS(UISimplePopupWindow, OnAcceptButtonClick)

void UISimplePopupWindow::OpenPopup(core::PopupCallback callback, const std::string& titleText,
                                    const std::string& buttonText) {
    OpenPopup(std::move(callback));
    titleTextElement->SetText(titleText);
    buttonTextElement->SetText(buttonText);
}

}  // namespace ui
