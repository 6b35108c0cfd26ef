#pragma once

#include <cmath>

#include "engine/base/Vector.h"

namespace core {

// Files keep the numbers.
enum class AxisFlag { X = 2, Y = 4, Z = 8 };

struct EngineExtensions {
    // Whether a set of layers, a bit for each, has this one.
    static bool Contains(int layerMask, int layer) { return layerMask >> layer & 1; }

    static engine::Vec3 AddOffset(engine::Vec3 point, AxisFlag axis, float offset) {
        switch (axis) {
            case AxisFlag::X:
                return point + engine::Vec3(offset, 0);
            case AxisFlag::Y:
                return point + engine::Vec3(0, offset);
            case AxisFlag::Z:
                return point + engine::Vec3(0, 0, offset);
        }
        return point;
    }

    // No further apart than the tolerance along any axis.
    static bool ApproximatelyEqual(engine::Vec3 a, engine::Vec3 b, float tolerance) {
        engine::Vec3 apart = a - b;
        return std::abs(apart.x) <= tolerance && std::abs(apart.y) <= tolerance &&
               std::abs(apart.z) <= tolerance;
    }
};

}  // namespace core
