#pragma once

#include "engine/canvas/Image.h"
#include "ui/widgets/UIBubble.h"

namespace ui {

// Says it with pictures: "house" in the text is the picture ui/bubble-house.
class UIIconsBubble : public UIBubble {
    REFLECTED(UIBubble)
    engine::Refs<engine::Image> icons;

    void SetData(const std::string& text) override;
};

}  // namespace ui
