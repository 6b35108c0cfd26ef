#include "ui/badges/UINotificationAnchor.h"

#include "engine/scene/SceneObject.h"

namespace ui {

NAMES(NotificationAnchor, LeftBottom, LeftMiddle, RightBottom, RightMiddle, CenterTop, Menu,
      Waiting)
FIELDS(UINotificationAnchor, anchor, most, root, anchorAnimation)

}  // namespace ui
