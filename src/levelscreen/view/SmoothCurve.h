#pragma once

#include <vector>

#include "engine/base/Vector.h"

namespace levelscreen {

// The Bezier curve of all given points: from the first to the last, drawn towards those between.
// With a smoothness of 3 it has three points for each of them.
std::vector<engine::Vec3> SmoothCurve(const std::vector<engine::Vec3>& points, float smoothness);

}  // namespace levelscreen
