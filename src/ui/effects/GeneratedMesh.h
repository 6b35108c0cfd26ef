#pragma once

#include "engine/draw/Renderer.h"

namespace ui {

// A plain tile of the ground as the park shows it: its sides go up and down by half of what they go
// to the right. Its object stands at the left corner.
class GeneratedMesh : public engine::Renderer {
    REFLECTED(engine::Renderer)
    GeneratedMesh() { colour = {0, 0, 0, 1}; }

    float height = 1;  // how far it goes to the right on its way up,
    float width = 1;   // and on its way down

    // Left, top, right, bottom.
    std::array<engine::Vec2, 4> GenerateMesh() const;

    void Paint(const engine::Brush& brush) const override;
};

}  // namespace ui
