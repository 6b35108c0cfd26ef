#include "social/profile/UIAvatarMask.h"

#include <numbers>

#include "engine/base/Maths.h"

namespace social {

using engine::Quad;
using engine::Vec2;

FIELDS(UIAvatarMask)

// Slices of a cake, each with three places on the rim.
void UIAvatarMask::Reshape(std::vector<Quad>& quads) const {
    constexpr int Slices = 16;
    if (quads.size() != 1) {
        return;
    }
    const Quad whole = quads.front();
    quads.assign(Slices, whole);
    for (int slice = 0; slice < Slices; ++slice) {
        for (int corner = 0; corner < 4; ++corner) {
            const float angle = std::numbers::pi_v<float> * (2 * slice + corner - 1) / Slices;
            const Vec2 rim = Vec2(engine::Cos(angle), engine::Sin(angle)) * 0.5f;
            const Vec2 place = Vec2(0.5f, 0.5f) + (corner == 0 ? Vec2() : rim);
            auto find = [place](const auto& of) { return of[0] + (of[2] - of[0]) * place; };
            quads[slice].corners[corner] = find(whole.corners);
            quads[slice].texture[corner] = find(whole.texture);
        }
    }
}

}  // namespace social
