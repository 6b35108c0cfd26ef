#pragma once

#include "engine/canvas/Reshaper.h"

namespace ui {

// Gives each corner of a graphic a colour of its own: lower left, lower right, upper right, upper
// left, and so on for all pieces that it consists of.
class SimpleGradient : public engine::Reshaper {
    REFLECTED(engine::Reshaper)

    // When their number doesn't fit the graphic they all become transparent.
    mutable std::vector<engine::Colour> colors;

    void Reshape(std::vector<engine::Quad>& quads) const override;
};

}  // namespace ui
