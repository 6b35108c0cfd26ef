/*
 * Enters the anchor with the window controller when enabled and takes it out when disabled.
 */
#include "ui/screen/UIAnchor.h"

#include "ui/windows/UIMainController.h"

namespace ui {

FIELDS(UIAnchor, m_Id, m_Transform)

void UIAnchor::WhenEnabled() {
    if (UIMainController* manager = UIMainController::Instance()) {
        manager->anchorController.AddAnchor(this);
    }
}

void UIAnchor::WhenDisabled() {
    if (UIMainController* manager = UIMainController::Instance()) {
        manager->anchorController.RemoveAnchor(this);
    }
}

void UIAnchor::ReAddAnchor(const std::string& newId) {
    // It leaves under the old id, before the new one is set.
    WhenDisabled();
    m_Id = newId;
    WhenEnabled();
}

}  // namespace ui
