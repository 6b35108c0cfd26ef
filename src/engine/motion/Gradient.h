#pragma once

#include <vector>

#include "engine/data/Fields.h"

namespace engine {

struct GradientColour {
    REFLECTED()
    float time = 0;
    Colour colour;  // its alpha doesn't count
};

struct GradientAlpha {
    REFLECTED()
    float time = 0;
    float alpha = 1;
};

enum class GradientMode { Blend, Fixed };

// Colours along a line from 0 to 1, and apart from them how solid they are. Keys are in order of
// time; without any it is white. Fixed has no transitions: each key's colour reaches back to the
// one before.
struct Gradient {
    REFLECTED()
    std::vector<GradientColour> colours;
    std::vector<GradientAlpha> alphas;
    GradientMode mode = GradientMode::Blend;

    Colour At(float time) const;
};

}  // namespace engine
