#include "ui/animations/UIBaseWindowAnimation.h"

namespace ui {

FIELDS(UIBaseWindowAnimation)

}  // namespace ui
