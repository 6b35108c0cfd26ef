#pragma once

#include <vector>

#include "engine/motion/Curve.h"

namespace ui {

// The shape of a path, wherever it leads: time 0 is its start and time 1 its end, the value is how
// far it swings to the left of the straight line, in parts of that line's length.
struct TweenMoveCurveSet {
    REFLECTED()
    engine::Curve curve;

    // A point for each key; a straight line without a curve.
    std::vector<engine::Vec3> BuildPathByAnimationCurves(engine::Vec3 start,
                                                         engine::Vec3 end) const;
};

}  // namespace ui
