#pragma once

#include "engine/base/Vector.h"

namespace park {

// The park's ground as figures walk on it, and where that is drawn. A place has x to the right, y
// upwards and z away from us, in units of which a keeper is 1.9 high. Seen from above and in front,
// what is further away stands higher. Scenes are drawn in points.
struct Ground {
    static constexpr float Points = 100;         // make one unit
    static constexpr float Slope = 0.57735027f;  // tan 30 degrees

    static engine::Vec2 ToPoints(engine::Vec3 place) {
        return {place.x * Points, (place.y + place.z * Slope) * Points};
    }
    // On the ground itself.
    static engine::Vec3 FromPoints(engine::Vec2 points) {
        return {points.x / Points, 0, points.y / Points / Slope};
    }
};

}  // namespace park
