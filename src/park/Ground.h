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

    // Where an object lies in the scene that is at a place: what stands further back is drawn
    // behind it, whatever its height above the ground.
    static engine::Vec3 ToScene(engine::Vec3 place) {
        engine::Vec2 points = ToPoints(place);
        return {points.x, points.y, place.z * Slope * Points};
    }
    static engine::Vec3 FromScene(engine::Vec3 object) {
        return {object.x / Points, (object.y - object.z) / Points, object.z / Slope / Points};
    }
};

}  // namespace park
