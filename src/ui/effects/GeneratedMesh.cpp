#include "ui/effects/GeneratedMesh.h"

namespace ui {

using engine::Vec2;

FIELDS(GeneratedMesh, height, width)

std::array<Vec2, 4> GeneratedMesh::GenerateMesh() const {
    Vec2 up = Vec2(2, 1) * (height / 4);
    Vec2 down = Vec2(2, -1) * (width / 4);
    return {Vec2(), up, up + down, down};
}

void GeneratedMesh::Paint(const engine::Brush& brush) const {
    brush.Add({.corners = GenerateMesh(), .colours = colour});
}

}  // namespace ui
