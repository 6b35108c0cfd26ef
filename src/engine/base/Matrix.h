#pragma once

#include "engine/base/Vector.h"

namespace engine {

// An affine placement in space: three axes and an origin.
struct Matrix {
    Vec3 x{1, 0, 0};
    Vec3 y{0, 1, 0};
    Vec3 z{0, 0, 1};
    Vec3 origin;

    Vec3 Direction(Vec3 v) const { return x * v.x + y * v.y + z * v.z; }
    Vec3 Point(Vec3 v) const { return Direction(v) + origin; }

    friend Matrix operator*(const Matrix& outer, const Matrix& inner) {
        return {outer.Direction(inner.x), outer.Direction(inner.y), outer.Direction(inner.z),
                outer.Point(inner.origin)};
    }
    friend bool operator==(const Matrix&, const Matrix&) = default;

    // A flattened placement (a scale of 0) has no way back: its lost axes read as 0.
    Matrix Inverse() const;

    static Matrix Place(Vec3 position, Vec3 angles, Vec3 scale);

    // Place() undone. Shear, which a turned child of an uneven scale has, is dropped.
    void Split(Vec3& position, Vec3& angles, Vec3& scale) const;
};

}  // namespace engine
