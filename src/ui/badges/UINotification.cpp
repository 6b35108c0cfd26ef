#include "ui/badges/UINotification.h"

#include "engine/scene/SceneObject.h"

namespace ui {

FIELDS(UINotification, notifier, notificationName, number, specialID)

void UINotification::Show(int count) {
    notifier->SetActive(count > 0);
    number->SetText(count == 1 ? "!" : std::to_string(count));
}

void UINotification::SetSpecialID(const std::string& id) {
    specialID = id;
    WhenEnabled();
}

void UINotification::WhenEnabled() {
    UINotificationController& counts = UINotificationController::CreateInstance(true);
    counts.AddNotificationObject(*this);
    Show(counts.Count(notificationName, specialID));
}

}  // namespace ui
