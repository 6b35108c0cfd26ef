#include "ui/highlight/FUEMaskProperties.h"

namespace ui {

FIELDS(FUEMaskProperties, isOn, sprite, size, slice, pivot, additionalScale, flipXY, mirrorX,
       mirrorY, opacity, isClickable)

}  // namespace ui
