/*
 * Lists the curves of the three axes for reflection.
 */
#include "ui/anim/TweenCurveSet.h"

namespace ui {

FIELDS(TweenCurveSet, curveX, curveY, curveZ)

}  // namespace ui
