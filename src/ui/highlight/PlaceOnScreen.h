#pragma once

#include <functional>
#include <optional>

#include "engine/scene/SceneObject.h"

namespace ui {

// Where something is seen now, in pixels of the screen; none once it is gone. Screens turn and
// boards move, so whoever shows it asks in each step.
using PlaceOnScreen = std::function<std::optional<engine::Rect>()>;

// Of an element of any canvas. One that is switched off is nowhere.
PlaceOnScreen PlaceOf(const engine::SceneObject* element);

}  // namespace ui
