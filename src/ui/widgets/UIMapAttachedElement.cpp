#include "ui/widgets/UIMapAttachedElement.h"

#include "engine/draw/Camera.h"
#include "engine/draw/Display.h"
#include "engine/scene/RectTransform.h"

namespace ui {

using engine::Camera;
using engine::Display;
using engine::RectTransform;
using engine::Vec2;
using engine::Vec3;

FIELDS(UIMapAttachedElement, parentRectTransform, elementRectTransform, bordersRectTransform,
       useBordersRect)

void UIMapAttachedElement::WhenCreated() {
    if (!parentRectTransform) {
        parentRectTransform = Object().Parent()->Rect();
    }
    if (!elementRectTransform) {
        elementRectTransform = Object().Rect();
    }
}

void UIMapAttachedElement::SetTarget(engine::SceneObject* target, Vec3 offset) {
    _targetTransform = target;
    _offset = offset;
}

Vec3 UIMapAttachedElement::GetMapPosition() const {
    return _targetTransform ? _targetTransform->WorldPosition() + _offset : _offset;
}

void UIMapAttachedElement::UpdatePosition() {
    Camera* camera = Camera::Main();
    if (!camera) {
        return;
    }
    Vec2 area = parentRectTransform->Size();
    Vec2 screen = Display::Size();
    Vec2 place = camera->ToScreen(GetMapPosition()) * Vec2(area.x / screen.x, area.y / screen.y);
    Object().Rect()->SetAnchoredPosition(useBordersRect ? KeepInside(place) : place);
}

// An element that is too large for its borders begins where they do.
Vec2 UIMapAttachedElement::KeepInside(Vec2 place) const {
    auto inParent = [this](Vec3 world) { return parentRectTransform->ToLocal(world.Flat()); };
    Vec2 here = inParent(Object().WorldPosition());
    Vec2 origin = parentRectTransform->LocalRect().Min();
    auto borders = bordersRectTransform->WorldCorners();
    auto element = elementRectTransform->WorldCorners();
    Vec2 low = inParent(borders[0]) - origin - (inParent(element[0]) - here);
    Vec2 high = inParent(borders[2]) - origin - (inParent(element[2]) - here);
    return {std::max(low.x, std::min(place.x, high.x)), std::max(low.y, std::min(place.y, high.y))};
}

}  // namespace ui
