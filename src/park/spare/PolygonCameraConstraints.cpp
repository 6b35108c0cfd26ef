/*
 * Keeps a position within a polygon, letting it stray outside by at most the tolerance. Clamp
 * returns a position inside unchanged; for others it finds the nearest outline point and goes back
 * from there towards the position.
 */
#include "park/spare/PolygonCameraConstraints.h"

#include <algorithm>
#include <limits>

namespace park {

using engine::Vec2;

Vec2 PolygonCameraConstraints::Clamp(const CameraController&, Vec2 position,
                                     float tolerance) const {
    if (IsInside(position)) {
        return position;
    }
    Vec2 edge = NearestOnOutline(position);
    float distance = Distance(edge, position);
    // With the edge 10 away and a tolerance of 4, the result lies 0.4 of the way out, 4 from the
    // edge. A distance of 0 must not be divided by.
    return distance > 0 ? Mix(edge, position, std::min(1.f, tolerance / distance)) : edge;
}

// A line from there to the right crosses the outline an odd number of times.
bool PolygonCameraConstraints::IsInside(Vec2 position) const {
    const std::vector<Vec2>& corners = CurrentCameraVisiblePoly;
    bool inside = false;
    for (std::size_t i = 0; i < corners.size(); ++i) {
        Vec2 to = corners[i];
        Vec2 from = corners[i ? i - 1 : corners.size() - 1];
        // Only a side with one end above the line and one not above it counts, so level sides
        // never reach the division.
        if ((to.y > position.y) != (from.y > position.y) &&
            position.x - to.x < (from.x - to.x) * (position.y - to.y) / (from.y - to.y)) {
            inside = !inside;
        }
    }
    return inside;
}

Vec2 PolygonCameraConstraints::NearestOnOutline(Vec2 position) const {
    const std::vector<Vec2>& corners = CurrentCameraVisiblePoly;
    Vec2 nearest;
    float best = std::numeric_limits<float>::max();
    for (std::size_t i = 0; i < corners.size(); ++i) {
        Vec2 from = corners[i];
        Vec2 side = corners[(i + 1) % corners.size()] - from;
        float length = Dot(side, side);
        float part = length > 0 ? Dot(position - from, side) / length : 0;
        // Clamping keeps the foot of the perpendicular between the side's two corners.
        Vec2 place = from + side * std::clamp(part, 0.f, 1.f);
        if (float distance = Distance(place, position); distance < best) {
            best = distance;
            nearest = place;
        }
    }
    return nearest;
}

}  // namespace park
