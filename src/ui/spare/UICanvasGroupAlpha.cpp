/*
 * Fills in the canvas group from its own object on reading, since the other methods use it
 * unchecked.
 */
#include "ui/spare/UICanvasGroupAlpha.h"

#include "engine/scene/SceneObject.h"

namespace ui {

FIELDS(UICanvasGroupAlpha, canvasGroup)
METHODS(UICanvasGroupAlpha, Show, Hide, SetActive, SetInteractable)

void UICanvasGroupAlpha::WhenRead() {
    if (!canvasGroup) {
        canvasGroup = Object().Get<engine::CanvasGroup>();
    }
}

}  // namespace ui
