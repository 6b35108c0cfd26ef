#include "engine/scene/Template.h"
#include "ui/badges/UINotification.h"

namespace ui {

// Puts a badge on its object. A file that is written by hand says NewsBadge instead.
class UINotificationSpawner : public engine::Component {
    REFLECTED(engine::Component)

    UINotificationNames Name = UINotificationNames::MainJournal;
    engine::Ref<engine::Template> UINotificationTemplate;

    void WhenCreated() override {
        auto& badge = UINotificationTemplate->Make(&Object()).Need<UINotification>();
        badge.notificationName = Name;
        UINotificationController::Instance()->UpdateNotifications();
    }
};

FIELDS(UINotificationSpawner, Name, UINotificationTemplate)

}  // namespace ui
