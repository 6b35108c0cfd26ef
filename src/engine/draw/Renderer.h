#pragma once

#include <string>

#include "engine/draw/Visual.h"

namespace engine {

// A visual that stands in the world and is seen by cameras. Drawn by layer, then order, then from
// the far to the near, then as made. One below a canvas is drawn in its place among what is there.
class Renderer : public Visual {
    REFLECTED(Visual)

    std::string sortingLayer = "Default";
    int order = 0;
};

}  // namespace engine
