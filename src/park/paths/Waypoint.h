#pragma once

#include "engine/base/Vector.h"

namespace park {

struct WaypointData;

// A place on somebody's way: a point of the paths, or one between them that rounds a corner.
struct Waypoint {
    engine::Vec3 position;
    const WaypointData* node = nullptr;
};

}  // namespace park
