#pragma once

#include "engine/motion/Curve.h"

namespace ui {

// A curve for each axis.
struct TweenCurveSet {
    REFLECTED()
    engine::Curve curveX;
    engine::Curve curveY;
    engine::Curve curveZ;

    engine::Vec3 At(float time) const {
        return {curveX.At(time), curveY.At(time), curveZ.At(time)};
    }
};

}  // namespace ui
