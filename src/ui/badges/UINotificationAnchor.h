#pragma once

#include "engine/scene/Component.h"
#include "ui/anim/UIElementBaseAnimation.h"

namespace ui {

// Where on the park's screen the icons of events stand. Files keep the numbers.
enum class NotificationAnchor { LeftBottom, LeftMiddle, RightBottom, RightMiddle, CenterTop };

class UINotificationAnchor : public engine::Component {
    REFLECTED(engine::Component)

    NotificationAnchor anchor = NotificationAnchor::LeftBottom;
    engine::Ref<engine::SceneObject> root;                // the icons lie below it
    engine::Ref<UIElementBaseAnimation> anchorAnimation;  // slides them away; may be missing
};

}  // namespace ui
