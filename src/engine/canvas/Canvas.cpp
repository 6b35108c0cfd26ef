#include "engine/canvas/Canvas.h"

#include <cmath>

#include "engine/draw/Display.h"
#include "engine/scene/SceneObject.h"

namespace engine {

FIELDS(Canvas, ownSorting, sortingLayer, order, camera, planeDistance, match, reference)

const Canvas& Canvas::Root() const {
    const Canvas* root = this;
    for (const SceneObject* above = Object().Parent(); above; above = above->Parent()) {
        const Canvas* canvas = above->Get<Canvas>();
        root = canvas ? canvas : root;
    }
    return *root;
}

float Canvas::ScaleFactor() const {
    const Canvas& root = Root();
    Vec2 screen = Display::Size();
    double byWidth = screen.x / root.reference.x;
    double byHeight = screen.y / root.reference.y;
    return static_cast<float>(std::pow(byWidth, 1 - root.match) * std::pow(byHeight, root.match));
}

void Canvas::WhenCreated() {
    Object().GetOrAdd<RectTransform>();
    Fit();
}

void Canvas::Fit() {
    if (!IsRoot()) {
        return;
    }
    Vec2 screen = Display::Size();
    float factor = ScaleFactor();
    Vec3 middle = screen / 2;
    float unit = factor;
    if (camera) {
        middle = camera->Object().WorldPosition();
        middle.z += planeDistance;
        unit *= 2 * camera->halfHeight / screen.y;
    }
    // Whoever hangs on it is placed anew, so only when there is need.
    RectTransform& rect = *Object().Rect();
    if (rect.Size() != screen / factor) {
        rect.SetSize(screen / factor);
    }
    if (Object().Scale() != Vec3(unit, unit, unit)) {
        Object().SetScale({unit, unit, unit});
    }
    if (Object().WorldPosition() != middle) {
        Object().SetWorldPosition(middle);
    }
}

}  // namespace engine
