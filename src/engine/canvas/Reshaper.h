#pragma once

#include <vector>

#include "engine/draw/Visual.h"

namespace engine {

// Rewrites what the graphic on the same object consists of, each time it is drawn: its shape, its
// colours, which part of the picture goes where.
class Reshaper : public Component {
    REFLECTED(Component)
    virtual void Reshape(std::vector<Quad>& quads) const = 0;
};

}  // namespace engine
