#include "mainscreen/UINotificationsPanel.h"

#include "core/util/UIConstants.h"
#include "engine/scene/SceneObject.h"
#include "ui/windows/UIMainController.h"

namespace mainscreen {

FIELDS(UIHeartsNotificationElement, heartsMessagesTextElement)
METHODS(UIHeartsNotificationElement, OnButtonClick)
FIELDS(UINotificationsPanel, heartsNotificationElement)

void UIHeartsNotificationElement::UpdateElement(int count) {
    MessagesCount = count;
    Object().SetActive(count > 0);
    heartsMessagesTextElement->SetText(std::to_string(count));
}

void UIHeartsNotificationElement::OnButtonClick() {
    if (auto* inbox = ui::UIMainController::FindWindow(core::UIConstants::POPUP_REQUESTS)) {
        inbox->OpenWindow();
    }
}

void UINotificationsPanel::WhenStarted() {
    UpdateHeartsNotifications(0);
}

}  // namespace mainscreen
