/*
 * Shows or hides a dot and writes alpha into color, which then replaces the image's whole colour.
 */
#include "ui/toolkit/UIScrollRectPageDot.h"

#include "engine/scene/SceneObject.h"

namespace ui {

FIELDS(UIScrollRectPageDot, background, dot, button, color)

void UIScrollRectPageDot::SetActive(bool active) {
    Object().SetActive(active);
}

void UIScrollRectPageDot::SetValue(float alpha) {
    color.a = alpha;
    dot->colour = color;
}

}  // namespace ui
