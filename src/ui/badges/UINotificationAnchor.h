#pragma once

#include "engine/scene/Component.h"
#include "ui/anim/UIElementBaseAnimation.h"

namespace ui {

// Where on the park's screen buttons and the icons of events stand. Files keep the numbers.
enum class NotificationAnchor {
    LeftBottom,  // in the lower row, behind the menu
    LeftMiddle,
    RightBottom,  // in the lower row, beside the level's button
    RightMiddle,
    CenterTop,
    Menu,    // the large ones, in the lower left corner
    Waiting  // the small ones, in the upper right corner
};

class UINotificationAnchor : public engine::Component {
    REFLECTED(engine::Component)

    NotificationAnchor anchor = NotificationAnchor::LeftBottom;
    int most = 0;                                         // how many have room; 0: all that come
    engine::Ref<engine::SceneObject> root;                // the icons lie below it
    engine::Ref<UIElementBaseAnimation> anchorAnimation;  // slides them away; may be missing
};

}  // namespace ui
