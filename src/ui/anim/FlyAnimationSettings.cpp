/*
 * Lists the fields of the flight settings for reflection, and nothing more.
 */
#include "ui/anim/FlyAnimationSettings.h"

namespace ui {

FIELDS(FlyAnimationSettings, punchDuration, punchScale, punchDirection, flySpeed, flyXCurve,
       flyYCurve, flyScaleCurve, finishFlyScale, hideDuration, finishHideScale)

}  // namespace ui
