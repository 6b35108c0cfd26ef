/*
 * Works out points on quadratic and cubic Bezier curves. GetPath spreads its points evenly over
 * the parameter, not over the length, so they lie closer together where the curve is slow.
 */
#include "ui/anim/SimpleBezierPath.h"

#include <algorithm>

namespace ui {

using engine::Vec3;

void SimpleBezierPath::CalculateBezierPoint(float r, Vec3 p0, Vec3 p1, Vec3 p2, Vec3& point) {
    float left = 1 - r;
    // The three weights add up to 1: at r = 0.5 they are 0.25, 0.5 and 0.25.
    Vec3 on = p0 * (left * left) + p1 * (2 * r * left) + p2 * (r * r);
    point = {on.x, on.y, point.z};
}

void SimpleBezierPath::CalculateBezierPoint(float r, Vec3 p0, Vec3 p1, Vec3 p2, Vec3 p3,
                                            Vec3& point) {
    float left = 1 - r;
    Vec3 on = p0 * (left * left * left) + p1 * (3 * r * left * left) + p2 * (3 * r * r * left) +
              p3 * (r * r * r);
    point = {on.x, on.y, point.z};
}

template <class... Points>
void SampleBezier(std::span<Vec3> points, Points... through) {
    // Five points give 4 here, and so r = 0, 0.25, 0.5, 0.75 and 1. A single point would give 0 /
    // 0; with at least 1 it lands on the start.
    float last = std::max<float>(points.size() - 1, 1);
    for (std::size_t i = 0; i < points.size(); ++i) {
        SimpleBezierPath::CalculateBezierPoint(i / last, through..., points[i]);
    }
}

void SimpleBezierPath::GetPath(Vec3 p0, Vec3 p1, Vec3 p2, std::span<Vec3> points) {
    SampleBezier(points, p0, p1, p2);
}

void SimpleBezierPath::GetPath(Vec3 p0, Vec3 p1, Vec3 p2, Vec3 p3, std::span<Vec3> points) {
    SampleBezier(points, p0, p1, p2, p3);
}

}  // namespace ui
