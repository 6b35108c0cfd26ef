#pragma once

#include <vector>

#include "engine/scene/RectTransform.h"

namespace ui {

// Places that lie ready in a window, for rewards and the like.
class UIElementPlacement : public engine::Component {
    REFLECTED(engine::Component)
    engine::Refs<engine::RectTransform> positions;

    // Switches the place on. For one that there isn't, a new one that belongs to no window.
    engine::RectTransform& GetPosition(int i);
};

}  // namespace ui
