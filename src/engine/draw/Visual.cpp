#include "engine/draw/Visual.h"

#include <algorithm>

namespace engine {

// The draw list stands below the field tables and doesn't know of them.
template <>
const Type& TypeOf<std::pair<std::string, float>>() {
    using Self = std::pair<std::string, float>;
    static const Type& type = DescribeRecord<Self>({ENGINE_EACH(ENGINE_FIELD, first, second)});
    return type;
}

template <>
const Type& TypeOf<std::pair<std::string, Colour>>() {
    using Self = std::pair<std::string, Colour>;
    static const Type& type = DescribeRecord<Self>({ENGINE_EACH(ENGINE_FIELD, first, second)});
    return type;
}

template <>
const Type& TypeOf<Material>() {
    using Self = Material;
    static const Type& type =
        DescribeRecord<Self>({ENGINE_EACH(ENGINE_FIELD, effect, numbers, colours)});
    return type;
}

FIELDS(Visual, colour, material)

static bool AnyInside(const std::array<Vec2, 4>& corners, Rect visible) {
    auto [left, right] = std::ranges::minmax(corners, {}, &Vec2::x);
    auto [bottom, top] = std::ranges::minmax(corners, {}, &Vec2::y);
    return left.x < visible.Max().x && right.x > visible.x && bottom.y < visible.Max().y &&
           top.y > visible.y;
}

bool Brush::Shows(Rect place) const {
    std::array<Vec2, 4> corners = CornersOf(place);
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
