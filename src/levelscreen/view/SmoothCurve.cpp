/*
 * Samples the curve by mixing neighbouring points again and again until one is left for each
 * sample, so the time grows with the square of the number of points.
 */
#include "levelscreen/view/SmoothCurve.h"

#include <algorithm>

#include "engine/base/Maths.h"

namespace levelscreen {

std::vector<engine::Vec3> SmoothCurve(const std::vector<engine::Vec3>& points, float smoothness) {
    auto perPoint = static_cast<std::size_t>(engine::RoundHalfEven(std::max(smoothness, 1.f)));
    std::vector<engine::Vec3> curve(points.size() * perPoint);
    for (std::size_t i = 0; i < curve.size(); ++i) {
        // A single sample would divide 0 by 0. With four samples the parts are 0, 1/3, 2/3 and 1.
        float part = i == 0 ? 0 : static_cast<float>(i) / static_cast<float>(curve.size() - 1);
        std::vector<engine::Vec3> left = points;
        for (; left.size() > 1; left.pop_back()) {
            for (std::size_t j = 0; j + 1 < left.size(); ++j) {
                left[j] = engine::Mix(left[j], left[j + 1], part);
            }
        }
        curve[i] = left[0];
    }
    return curve;
}

}  // namespace levelscreen
