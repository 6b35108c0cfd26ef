/*
 * Turns quads from an object's own units into pixels and hands those that can be seen, tinted, to
 * the draw list, and names the fields of a visual and its material.
 */
#include "engine/draw/Visual.h"

#include <algorithm>

namespace engine {

// The draw list stands below the field tables and doesn't know of them.
using NamedNumber = std::pair<std::string, float>;
using NamedColour = std::pair<std::string, Colour>;
FIELDS_OF(NamedNumber, first, second)
FIELDS_OF(NamedColour, first, second)
FIELDS_OF(Material, effect, numbers, colours)

FIELDS(Visual, colour, material)

static bool AnyInside(const std::array<Vec2, 4>& corners, Rect visible) {
    // Takes the upright box around the corners, so a turned quad may count though only its box
    // overlaps. One that just touches the edge doesn't count.
    auto [left, right] = std::ranges::minmax(corners, {}, &Vec2::x);
    auto [bottom, top] = std::ranges::minmax(corners, {}, &Vec2::y);
    return left.x < visible.Max().x && right.x > visible.x && bottom.y < visible.Max().y &&
           top.y > visible.y;
}

bool Brush::Shows(Rect place) const {
    std::array<Vec2, 4> corners = place.Corners();
    for (Vec2& corner : corners) {
        corner = toScreen.Point(corner).Flat();
    }
    return AnyInside(corners, visible);
}

void Brush::Add(Quad quad) const {
    for (Vec2& corner : quad.corners) {
        corner = toScreen.Point(corner).Flat();
    }
    if (AnyInside(quad.corners, visible)) {
        for (Colour& colour : quad.colours) {
            colour = colour * tint;
        }
        list.Add(quad);
    }
}

}  // namespace engine
