#pragma once

#include "engine/draw/Renderer.h"

namespace levelscreen {

// The wooden tray with its cloth that the board's cells make up together.
class Tray : public engine::Renderer {
    REFLECTED(engine::Renderer)

    void Paint(const engine::Brush& brush) const override;
};

}  // namespace levelscreen
