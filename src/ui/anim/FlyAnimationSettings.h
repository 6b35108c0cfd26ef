#pragma once

#include "engine/data/DataAsset.h"
#include "engine/motion/Curve.h"

namespace ui {

// How something jumps up from the board, flies to its counter and vanishes there.
class FlyAnimationSettings : public engine::DataAsset {
    REFLECTED(engine::DataAsset)

    float punchDuration = 0;  // seconds
    engine::Vec3 punchScale;
    engine::Vec3 punchDirection;  // turned by a random angle; 0: no jump

    float flySpeed = 7;  // units of the world a second
    engine::Curve flyXCurve;
    engine::Curve flyYCurve;
    engine::Curve flyScaleCurve;
    engine::Vec3 finishFlyScale{1, 1, 1};

    float hideDuration = 0.4f;  // seconds; 0: it stays as it arrives
    engine::Vec3 finishHideScale{1, 1, 1};
};

}  // namespace ui
