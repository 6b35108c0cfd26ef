/*
 * Lists the fields and the button's method for reflection by name.
 */
#include "ui/spare/UiIdfaPopup.h"

namespace ui {

FIELDS(IdfaConfig, type, placements, min, day)
FIELDS(UiIdfaPopup)
METHODS(UiIdfaPopup, OpenNativeIdfaWindow)

}  // namespace ui
