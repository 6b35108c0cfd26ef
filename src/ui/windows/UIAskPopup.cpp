#include "ui/windows/UIAskPopup.h"

namespace ui {

FIELDS(UIAskPopup)
METHODS(UIAskPopup, OnContinueButtonAction, OnCloseButtonAction)

}  // namespace ui
