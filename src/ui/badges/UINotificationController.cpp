#include "ui/badges/UINotificationController.h"

#include "engine/data/Fields.h"
#include "ui/badges/UINotification.h"

namespace ui {

using Names = UINotificationNames;

NAMES(Names, MainJournal, JournalMenu, JournalNode, BusinessMenu, BusinessNode, AreasMenu,
      AreasNode, PhotosMenu, PhotosNode)
FIELDS(UINotificationController)

// What leads there; the journal itself is reached from the park.
static Names Before(Names name) {
    switch (name) {
        case Names::JournalNode:
            return Names::JournalMenu;
        case Names::BusinessNode:
            return Names::BusinessMenu;
        case Names::AreasNode:
            return Names::AreasMenu;
        case Names::PhotosNode:
            return Names::PhotosMenu;
        default:
            return Names::MainJournal;
    }
}

bool UINotificationController::Notifier::Concerns(Names other, const std::string& otherID) const {
    if (name == other) {
        return specialID == otherID;
    }
    for (Names at = name; at != Names::MainJournal;) {
        at = Before(at);
        if (at == other) {
            return true;
        }
    }
    return false;
}

void UINotificationController::AddNotifier(Names name, int value, const std::string& specialID) {
    _notificationsList.push_back({name, specialID, value});
    UpdateNotifications();
}

void UINotificationController::RemoveNotifier(Names name, const std::string& specialID) {
    std::erase_if(_notificationsList,
                  [&](const Notifier& each) { return each.Concerns(name, specialID); });
    UpdateNotifications();
}

int UINotificationController::Count(Names name, const std::string& specialID) const {
    int count = 0;
    for (const Notifier& each : _notificationsList) {
        count += each.Concerns(name, specialID) ? each.value : 0;
    }
    return count;
}

void UINotificationController::Clear() {
    _notificationsList.clear();
    UpdateNotifications();
}

void UINotificationController::AddNotificationObject(UINotification& badge) {
    std::erase_if(_objectsList, [&](const auto& known) { return !known || known == &badge; });
    _objectsList.emplace_back(&badge);
}

void UINotificationController::UpdateNotifications() {
    for (const engine::Ref<UINotification>& badge : _objectsList) {
        if (badge) {
            badge->Show(Count(badge->notificationName, badge->specialID));
        }
    }
}

}  // namespace ui
