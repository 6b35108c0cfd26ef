#include "ui/widgets/UITextTooltip.h"

#include "core/util/InvokeHelper.h"
#include "engine/base/IfAlive.h"

namespace ui {

FIELDS(UITextTooltip, text, container, autoClose, autoCloseTime)

void UITextTooltip::SetData(const std::string& newText, engine::Vec3 worldPosition) {
    text->SetText(newText);
    container->SetWorldPosition(worldPosition);
}

void UITextTooltip::OpenPopup() {
    UIPopupWindow::OpenPopup();
    if (autoClose) {
        core::InvokeHelper::Invoke(
            engine::IfAlive(this, &UITextTooltip::TryCloseWindowByEscapeButton), autoCloseTime);
    }
}

}  // namespace ui
