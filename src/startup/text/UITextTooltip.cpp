/*
 * Fills a tooltip, places it in the world and, with autoClose set, closes it after autoCloseTime.
 */
#include "startup/text/UITextTooltip.h"

#include "core/util/InvokeHelper.h"

namespace startup {

FIELDS(UITextTooltip, text, container, autoClose, autoCloseTime)

void UITextTooltip::SetData(const std::string& newText, engine::Vec3 worldPosition) {
    text->SetText(newText);
    container->SetWorldPosition(worldPosition);
}

void UITextTooltip::OpenPopup() {
    UIPopupWindow::OpenPopup();
    if (autoClose) {
        // The reference is tested only when the delay is over, since the tooltip may be gone by
        // then.
        core::InvokeHelper::Invoke(
            [self = engine::Ref(this)] {
                if (self) {
                    self->TryCloseWindowByEscapeButton();
                }
            },
            autoCloseTime);
    }
}

}  // namespace startup
