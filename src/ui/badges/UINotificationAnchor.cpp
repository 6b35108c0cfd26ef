#include "ui/badges/UINotificationAnchor.h"

#include "engine/scene/SceneObject.h"

namespace ui {

NAMES(NotificationAnchor, LeftBottom, LeftMiddle, RightBottom, RightMiddle, CenterTop)
FIELDS(UINotificationAnchor, anchor, root, anchorAnimation)

}  // namespace ui
