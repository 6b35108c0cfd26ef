#include "ui/anim/AnimationObject.h"

namespace ui {

FIELDS(AnimationObject, ObjectName)

}  // namespace ui
