#include "engine/canvas/Control.h"

#include "engine/canvas/CanvasGroup.h"

namespace engine {

FIELDS(Control, interactable)

bool Control::CanBeUsed() const {
    return interactable && TakesPart() && CanvasGroup::Above(Object()).interactable;
}

}  // namespace engine
