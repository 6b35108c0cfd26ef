#include "ui/toolkit/AdvancedToggle.h"

namespace ui {

FIELDS(AdvancedToggle, toggle, backgroundText, checkmarkText, _onInteractOn, _onInteractOff)

void AdvancedToggle::SetInreractable(bool interactable) {
    toggle->interactable = interactable;
    (interactable ? _onInteractOn : _onInteractOff)();
}

}  // namespace ui
