#include "engine/scene/RectTransform.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"

namespace engine {

NAMES(Axis, Horizontal, Vertical)
FIELDS(RectTransform, anchorMin, anchorMax, pivot, anchoredPosition, sizeDelta)

void RectTransform::SetAnchors(Vec2 min, Vec2 max) {
    anchorMin = min;
    anchorMax = max;
    Object().Touch();
}

void RectTransform::SetPivot(Vec2 point) {
    pivot = point;
    Object().Touch();
}

void RectTransform::SetAnchoredPosition(Vec2 position) {
    anchoredPosition = position;
    Object().Touch();
}

void RectTransform::SetSizeDelta(Vec2 size) {
    sizeDelta = size;
    Object().Touch();
}

Rect RectTransform::ParentRect() const {
    const SceneObject* parent = Object().Parent();
    return parent && parent->Rect() ? parent->Rect()->LocalRect() : engine::Rect();
}

Vec2 RectTransform::Size() const {
    if (anchorMin == anchorMax) {
        return sizeDelta;
    }
    return ParentRect().Size() * (anchorMax - anchorMin) + sizeDelta;
}

void RectTransform::SetSize(Vec2 size) {
    SetSizeDelta(sizeDelta + size - Size());
}

void RectTransform::SetSize(Axis axis, float size) {
    Vec2 whole = Size();
    Along(axis, whole) = size;
    SetSize(whole);
}

void RectTransform::Pin(Edge edge, float inset, float size) {
    Axis axis = edge == Edge::Left || edge == Edge::Right ? Axis::Horizontal : Axis::Vertical;
    bool far = edge == Edge::Right || edge == Edge::Top;
    Along(axis, anchorMin) = Along(axis, anchorMax) = far ? 1 : 0;
    Along(axis, sizeDelta) = size;
    float pivotInside = size * (far ? 1 - Along(axis, pivot) : Along(axis, pivot));
    Along(axis, anchoredPosition) = far ? -inset - pivotInside : inset + pivotInside;
    Object().Touch();
}

void RectTransform::Stretch(float left, float bottom, float right, float top) {
    anchorMin = {0, 0};
    anchorMax = {1, 1};
    sizeDelta = {-left - right, -bottom - top};
    anchoredPosition = Vec2(left, bottom) + sizeDelta * pivot;
    Object().Touch();
}

Rect RectTransform::LocalRect() const {
    Vec2 size = Size();
    return {-pivot.x * size.x, -pivot.y * size.y, size.x, size.y};
}

std::array<Vec3, 4> RectTransform::WorldCorners() const {
    std::array<Vec2, 4> corners = LocalRect().Corners();
    std::array<Vec3, 4> inWorld;
    std::ranges::transform(corners, inWorld.begin(),
                           [&](Vec2 corner) { return Object().ToWorld().Point(corner); });
    return inWorld;
}

Vec2 RectTransform::ToLocal(Vec2 worldPoint) const {
    return Object().ToWorld().Inverse().Point(worldPoint).Flat();
}

bool RectTransform::Contains(Vec2 worldPoint) const {
    return LocalRect().Contains(ToLocal(worldPoint));
}

Vec2 RectTransform::AnchorPoint() const {
    engine::Rect parent = ParentRect();
    Vec2 anchor = anchorMin + (anchorMax - anchorMin) * pivot;
    return parent.Min() + parent.Size() * anchor;
}

void RectTransform::WhenRead() {
    Object().Touch();
}

}  // namespace engine
