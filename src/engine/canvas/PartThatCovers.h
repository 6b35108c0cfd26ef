#pragma once

#include <algorithm>

#include "engine/base/Vector.h"

namespace engine {

// The part of a picture that still has room when it covers an area in its own proportions.
inline Rect PartThatCovers(Vec2 area, Vec2 size, Vec2 pivot) {
    float scale = std::max(area.x / size.x, area.y / size.y);
    Vec2 part{area.x / (size.x * scale), area.y / (size.y * scale)};
    Vec2 corner = (Vec2(1, 1) - part) * pivot;
    return {corner.x, corner.y, part.x, part.y};
}

}  // namespace engine
