/*
 * Keeps an interface element over a point of the map by projecting that point to the screen and
 * moving the element there. The place is worked out anew from target, offset and camera on each
 * update, so the element follows when one of them moves.
 */
#include "mainscreen/UIMapAttachedElement.h"

#include <algorithm>

#include "engine/draw/Display.h"

namespace mainscreen {

using engine::Vec2;

FIELDS(UIMapAttachedElement, parentRectTransform, bordersRectTransform, elementRectTransform,
       useBordersRect)

void UIMapAttachedElement::SetTarget(engine::SceneObject* target, engine::Vec3 offset) {
    _targetTransform = target;
    _offset = offset;
}

engine::Vec3 UIMapAttachedElement::GetMapPosition() const {
    return _targetTransform ? _targetTransform->WorldPosition() + _offset : _offset;
}

void UIMapAttachedElement::UpdatePosition() {
    // Without a main camera or a parent rectangle the element stays where it was.
    const engine::Camera* camera = engine::Camera::Main();
    if (!camera || !parentRectTransform) {
        return;
    }
    Vec2 pixels = camera->ToScreen(GetMapPosition());
    Vec2 screen = engine::Display::Size();
    Vec2 room = parentRectTransform->Size();
    // Screen pixels become units of the parent: on a screen 1000 wide with a parent 500 wide,
    // pixel 600 lands at 300.
    Vec2 place(pixels.x * room.x / screen.x, pixels.y * room.y / screen.y);
    Object().Rect()->SetAnchoredPosition(useBordersRect ? InsideBorders(place) : place);
}

Vec2 UIMapAttachedElement::InsideBorders(Vec2 place) const {
    const engine::RectTransform& borders = *bordersRectTransform;
    Vec2 delta = borders.SizeDelta();
    Vec2 pivot = borders.Pivot();
    Vec2 offsetMin = borders.AnchoredPosition() - Vec2(delta.x * pivot.x, delta.y * pivot.y);
    Vec2 offsetMax = offsetMin + delta;
    Vec2 size = elementRectTransform->Size();
    float right = borders.Size().x + offsetMax.x - size.x;
    float top = borders.Size().y - offsetMax.y - size.y;
    // std::clamp needs a lower bound that doesn't exceed the upper. When the element is larger
    // than its room, max makes both equal and the lower bound wins.
    return {std::clamp(place.x, offsetMin.x, std::max(offsetMin.x, right)),
            std::clamp(place.y, offsetMin.y, std::max(offsetMin.y, top))};
}

}  // namespace mainscreen
