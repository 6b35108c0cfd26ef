/*
 * Replaces the quads of a graphic with a fan of triangles around the origin, coloured from the
 * middle to the rim. Only the first quad counts, for size, texture and everything else the slices
 * copy.
 */
#include "ui/spare/RadialGradient.h"

#include <numbers>

#include "engine/base/Maths.h"

namespace ui {

using engine::Quad;
using engine::Vec2;

FIELDS(RadialGradient, color0, color1, points)

void RadialGradient::Reshape(std::vector<Quad>& quads) const {
    if (quads.empty()) {
        return;
    }
    Quad whole = quads.front();
    quads.clear();
    // Corner 2 measured from the origin serves as both radii, so the graphic should be centred
    // there.
    Vec2 reach = whole.corners[2];
    Vec2 texture = whole.texture[0];
    Vec2 textureSpan = whole.texture[2] - texture;
    auto direction = [this](int point) {
        float angle = 2 * std::numbers::pi_v<float> * point / points;
        return Vec2(engine::Cos(angle), engine::Sin(angle));
    };
    for (int i = 0; i < points; ++i) {
        Quad slice = whole;
        slice.corners[0] = {};
        slice.texture[0] = texture + textureSpan * 0.5f;
        slice.colours[0] = color0;
        for (int corner = 1; corner < 4; ++corner) {
            // The last two corners are the same: a slice is a triangle.
            Vec2 towards = direction(i + std::min(corner - 1, 1));
            slice.corners[corner] = towards * reach;
            // Brings -1 to 1 into 0 to 1 of the texture: direction (0, 1) reads at (0.5, 1).
            slice.texture[corner] = texture + (towards + Vec2(1, 1)) * 0.5f * textureSpan;
            slice.colours[corner] = color1;
        }
        quads.push_back(slice);
    }
}

}  // namespace ui
