#pragma once

#include <algorithm>

#include "engine/base/Vector.h"

namespace engine {

inline Rect RectBetween(Vec2 low, Vec2 high) {
    return {low.x, low.y, high.x - low.x, high.y - low.y};
}

// Whether they share more than an edge. An empty one overlaps nothing.
inline bool Overlap(const Rect& a, const Rect& b) {
    return std::max(a.x, b.x) < std::min(a.Max().x, b.Max().x) &&
           std::max(a.y, b.y) < std::min(a.Max().y, b.Max().y);
}

}  // namespace engine
