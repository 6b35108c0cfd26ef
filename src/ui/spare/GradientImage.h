#pragma once

#include "engine/canvas/Image.h"
#include "engine/motion/Gradient.h"

namespace ui {

// A bar whose colour changes along its length.
class GradientImage : public engine::Image {
    REFLECTED(engine::Image)
    engine::Gradient gradient;

protected:
    void AddQuads(std::vector<engine::Quad>& quads) const override;
};

}  // namespace ui
