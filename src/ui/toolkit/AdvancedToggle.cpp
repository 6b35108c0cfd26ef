/*
 * Locks or unlocks a toggle and raises the matching event on each call, even if nothing has
 * changed.
 */
#include "ui/toolkit/AdvancedToggle.h"

#include "engine/scene/SceneObject.h"

namespace ui {

FIELDS(AdvancedToggle, toggle, backgroundText, checkmarkText, _onInteractOn, _onInteractOff)

void AdvancedToggle::SetInreractable(bool interactable) {
    toggle->interactable = interactable;
    (interactable ? _onInteractOn : _onInteractOff)();
}

void AdvancedToggle::WhenRead() {
    if (!toggle) {
        toggle = Object().Get<engine::Toggle>();
    }
}

}  // namespace ui
