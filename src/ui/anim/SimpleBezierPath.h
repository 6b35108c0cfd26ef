#pragma once

#include <span>

#include "engine/base/Vector.h"

namespace ui {

// Points on a bent line, for what follows it point by point. Only x and y are written: a point
// keeps its depth.
struct SimpleBezierPath {
    using Vec3 = engine::Vec3;

    // Fills all of `points`, from the start to the end, bent towards one point or two between them.
    static void GetPath(Vec3 p0, Vec3 p1, Vec3 p2, std::span<Vec3> points);
    static void GetPath(Vec3 p0, Vec3 p1, Vec3 p2, Vec3 p3, std::span<Vec3> points);

    // The one at r, from 0 to 1.
    static void CalculateBezierPoint(float r, Vec3 p0, Vec3 p1, Vec3 p2, Vec3& point);
    static void CalculateBezierPoint(float r, Vec3 p0, Vec3 p1, Vec3 p2, Vec3 p3, Vec3& point);
};

}  // namespace ui
