#pragma once

#include "engine/canvas/Label.h"
#include "ui/widgets/UIStateElement.h"

namespace ui {

// A step with its number, in a colour for each state, or with a label in each.
class UIEventStateElement : public UIStateElement {
    REFLECTED(UIStateElement)
    engine::Refs<engine::Label> numberText;
    std::vector<engine::Colour> textColors;

    using UIStateElement::SetState;
    void SetState(int state, int number);
};

}  // namespace ui
