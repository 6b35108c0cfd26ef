#pragma once

#include "engine/canvas/Reshaper.h"

namespace ui {

// Cuts a graphic to an ellipse that goes from one colour in the middle to another at the rim.
class RadialGradient : public engine::Reshaper {
    REFLECTED(engine::Reshaper)

    engine::Colour color0;
    engine::Colour color1;
    int points = 4;  // of the rim; 4 make a diamond

    void Reshape(std::vector<engine::Quad>& quads) const override;
};

}  // namespace ui
