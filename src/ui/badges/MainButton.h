#pragma once

#include "engine/scene/Component.h"
#include "ui/badges/UINotificationAnchor.h"

namespace ui {

// Says where on the park's screen a button stands. Each feature has its own in a file of the folder
// buttons/ of any bundle, and MainButtons finds them all:
//
//     wheel: Image booster-slot, size 136
//       + MainButton order 30
//       + Button, clicked Popups.OpenWindow WheelPopup
class MainButton : public engine::Component {
    REFLECTED(engine::Component)

    NotificationAnchor place = NotificationAnchor::Menu;
    int order = 0;  // in that place; the lowest stands first
};

}  // namespace ui
