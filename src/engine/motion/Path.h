#pragma once

#include <vector>

#include "engine/base/Vector.h"

namespace engine {

// How a path joins its points. Files keep the numbers.
enum class PathKind {
    Linear,
    CatmullRom,  // smoothly through all of them
    CubicBezier  // after the first point: two that pull the line towards them, then the next one on
                 // it
};

// A way through points, walked at an even speed: half of it is half of its length.
class Path {
public:
    // The finer its resolution, the closer the length comes to that of the bent line.
    Path(PathKind kind, std::vector<Vec3> points, int resolution = 10);

    float Length() const { return marks.back().along; }

    Vec3 At(float part) const;
    Vec3 Direction(float part) const;  // of length 1, or 0 where the path is only a point

private:
    // Places on the way, close enough together to count as straight lines between them.
    struct Mark {
        float along = 0;  // from the start
        float curve = 0;  // the number of the stretch between points, and the part of it
    };

    int Stretches() const;
    Vec3 OnCurve(float curve) const;

    PathKind kind;
    std::vector<Vec3> points;
    std::vector<Mark> marks;
};

}  // namespace engine
