#include "engine/base/Matrix.h"

#include "engine/base/Maths.h"

namespace engine {

namespace {

Vec3 Cross(Vec3 a, Vec3 b) {
    return {a.y * b.z - a.z * b.y, a.z * b.x - a.x * b.z, a.x * b.y - a.y * b.x};
}

Vec3 Unit(Vec3 v, float length) {
    return length != 0 ? v / length : Vec3();
}

}  // namespace

Matrix Matrix::Inverse() const {
    float volume = Dot(x, Cross(y, z));
    if (volume == 0) {
        return {{}, {}, {}, {}};
    }
    Vec3 a = Cross(y, z) / volume;
    Vec3 b = Cross(z, x) / volume;
    Vec3 c = Cross(x, y) / volume;
    Matrix back{{a.x, b.x, c.x}, {a.y, b.y, c.y}, {a.z, b.z, c.z}, {}};
    back.origin = -back.Direction(origin);
    return back;
}

// Turned about z first, then x, then y, as one aims a camera.
Matrix Matrix::Place(Vec3 position, Vec3 angles, Vec3 scale) {
    if (angles == Vec3()) {
        return {{scale.x, 0, 0}, {0, scale.y, 0}, {0, 0, scale.z}, position};
    }
    Vec3 turn = angles / DegreesInRadian;
    float sx = Sin(turn.x), cx = Cos(turn.x);
    float sy = Sin(turn.y), cy = Cos(turn.y);
    float sz = Sin(turn.z), cz = Cos(turn.z);
    Matrix m;
    m.x = Vec3(cy * cz + sy * sx * sz, cx * sz, cy * sx * sz - sy * cz) * scale.x;
    m.y = Vec3(sy * sx * cz - cy * sz, cx * cz, sy * sz + cy * sx * cz) * scale.y;
    m.z = Vec3(sy * cx, -sx, cy * cx) * scale.z;
    m.origin = position;
    return m;
}

void Matrix::Split(Vec3& position, Vec3& angles, Vec3& scale) const {
    position = origin;
    scale = {x.Length(), y.Length(), z.Length()};
    if (Dot(x, Cross(y, z)) < 0) {
        scale.x = -scale.x;
    }
    Vec3 ux = Unit(x, scale.x);
    Vec3 uy = Unit(y, scale.y);
    Vec3 uz = Unit(z, scale.z);
    Vec3 turn{Asin(-uz.y), Atan2(uz.x, uz.z), Atan2(ux.y, uy.y)};
    angles = turn * DegreesInRadian;
}

}  // namespace engine
