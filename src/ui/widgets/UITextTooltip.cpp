#include "ui/widgets/UITextTooltip.h"

namespace ui {

FIELDS(UITextTooltip, text, container, autoClose, autoCloseTime)

void UITextTooltip::SetData(const std::string& newText, engine::Vec3 worldPosition) {
    text->SetText(newText);
    container->SetWorldPosition(worldPosition);
}

void UITextTooltip::OpenPopup() {
    UIPopupWindow::OpenPopup();
    closing.Stop();  // that was for the words before
    if (autoClose) {
        closing = CloseInTime().Start();
    }
}

engine::Routine UITextTooltip::CloseInTime() {
    co_await engine::Seconds(autoCloseTime);
    TryCloseWindowByEscapeButton();
}

}  // namespace ui
