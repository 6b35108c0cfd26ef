/*
 * Switches a trail on and off and, if sorting is overridden and a parent is set, gives that parent
 * a canvas for the time.
 */
#include "ui/spare/UITrailHelper.h"

namespace ui {

FIELDS(UITrailHelper, trail, parent, canvasData)
METHODS(UITrailHelper, UpdateTrail)

void UITrailHelper::UpdateTrail(bool enable) {
    if (!trail) {
        return;
    }
    if (canvasData.overrideSorting && parent) {
        if (enable) {
            _canvas = &parent->GetOrAdd<engine::Canvas>();
            CanvasExtension::Init(*_canvas, canvasData);
        } else {
            // Null when the parent has no canvas; RemoveCanvas then does nothing.
            _canvas = parent->Get<engine::Canvas>();
            RemoveCanvas();
        }
    }
    trail->SetActive(enable);
}

void UITrailHelper::RemoveCanvas() {
    if (_canvas) {
        _canvas->Remove();
    }
}

}  // namespace ui
