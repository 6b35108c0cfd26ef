#pragma once

#include "engine/canvas/Label.h"
#include "ui/badges/UINotificationController.h"

namespace ui {

// A badge on whatever leads to something that waits for the player: the part NewsBadge. It is gone
// while there is nothing, and says "!" for a single thing.
class UINotification : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::SceneObject> notifier;  // what is seen of it
    UINotificationNames notificationName = UINotificationNames::MainJournal;
    engine::Ref<engine::Label> number;
    std::string specialID;

    void Show(int count);
    void SetSpecialID(const std::string& id);  // for one of many that look the same

    void WhenEnabled() override;
};

}  // namespace ui
