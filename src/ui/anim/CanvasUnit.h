#pragma once

#include "engine/canvas/Canvas.h"
#include "engine/scene/SceneObject.h"

namespace ui {

// How much of the world a unit of the object's canvas is: lengths and speeds told in units look the
// same on every screen. 1 outside of canvases.
inline float CanvasUnit(const engine::SceneObject& object) {
    const engine::Canvas* canvas = object.FindAbove<engine::Canvas>();
    return canvas ? canvas->Root().Object().WorldScale().x : 1;
}

}  // namespace ui
