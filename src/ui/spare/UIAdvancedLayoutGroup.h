#pragma once

#include "engine/canvas/LayoutGroup.h"

namespace ui {

// For windows that change what lies below it and need the places now, not at the end of the step.
class UIAdvancedLayoutGroup : public engine::Component {
    REFLECTED(engine::Component)
    void RebuildLayout() { engine::LayoutGroup::LayOut(Object()); }
};

}  // namespace ui
