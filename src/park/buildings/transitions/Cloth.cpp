#include "park/buildings/transitions/Cloth.h"

#include "engine/base/Maths.h"
#include "engine/scene/Time.h"

namespace park {

using engine::Colour;
using engine::Vec2;

FIELDS(Cloth, picture, size, shoulders, lowered, fallen, stir)

// `across` is -1 at the left edge and 1 at the right one, `down` 0 at the top and 1 at the hem.
Cloth::Point Cloth::At(float across, float down) const {
    constexpr float Folds = 4.5f;
    const float now = static_cast<float>(engine::Time::Now());
    const float fold = engine::Sin(across * Folds * std::numbers::pi_v<float>);

    // Hanging: round over the roof, wider towards the hem, whose folds stand out.
    float half = size.x / 2 * engine::Mix(shoulders, 1.f, std::sqrt(down));
    float top = size.y * (1 - 0.07f * across * across);
    float hem = size.y * 0.02f * fold;
    float y = engine::Mix(top, hem, down * lowered) + size.y * 0.35f * (1 - lowered);
    float x = across * half;

    // Pushed from below, here and there.
    const float push = engine::Sin(across * 3 + now * 11) * engine::Sin(down * 5 - now * 7);
    x += stir * push * size.x * 0.03f * down;
    y += stir * push * size.y * 0.012f;

    // Sliding down: what arrives at the ground stays there in a heap, and spreads.
    y -= fallen * size.y * 1.05f;
    const float heap = size.y * (0.13f * (1 - down) * (1 - across * across) + 0.015f * fold);
    const float lies = engine::Clamp01((heap - y) / size.y);
    x *= 1 + 0.22f * lies;
    return {{x, std::max(y, heap)}, 0.9f + 0.1f * fold * down + 0.12f * stir * push};
}

void Cloth::Paint(const engine::Brush& brush) const {
    constexpr int Columns = 22;
    constexpr int Rows = 12;
    const engine::Picture* drawn = shown.Find(picture);
    if (!drawn || colour.a == 0) {
        return;
    }
    auto lit = [this](const Point& point) {
        const float light = std::min(point.light, 1.f);
        return Colour{colour.r * light, colour.g * light, colour.b * light, colour.a};
    };
    for (int row = 0; row < Rows; ++row) {
        for (int column = 0; column < Columns; ++column) {
            // Counter-clockwise from the lower left.
            static constexpr int Right[] = {0, 1, 1, 0};
            static constexpr int Down[] = {1, 1, 0, 0};
            engine::Quad quad{.image = drawn->image};
            for (std::size_t i = 0; i < 4; ++i) {
                const float u = static_cast<float>(column + Right[i]) / Columns;
                const float v = static_cast<float>(row + Down[i]) / Rows;
                const Point point = At(2 * u - 1, v);
                quad.corners[i] = point.place;
                quad.texture[i] = {u, 1 - v};
                quad.colours[i] = lit(point);
            }
            brush.Add(quad);
        }
    }
}

}  // namespace park
