#pragma once

#include "engine/draw/SpriteRenderer.h"

namespace match3 {

// One cell of an area with a round border, like a pond. Its picture is such an area of a single
// cell, and it is drawn halfway to the neighbours too, so that cells melt together. An area with
// several lines around it has one of these for each, the outermost below all others.
class BorderedTile : public engine::SpriteRenderer {
    REFLECTED(engine::SpriteRenderer)

    // The neighbours that lie outside of the area, as BorderTables counts them.
    int Env = 0;

    void Paint(const engine::Brush& brush) const override;
};

}  // namespace match3
