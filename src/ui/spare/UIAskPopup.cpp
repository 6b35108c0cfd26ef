/*
 * Registers the two answers of the question by their names.
 */
#include "ui/spare/UIAskPopup.h"

namespace ui {

FIELDS(UIAskPopup)
METHODS(UIAskPopup, OnContinueButtonAction, OnCloseButtonAction)

}  // namespace ui
