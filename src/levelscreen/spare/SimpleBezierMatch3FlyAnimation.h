#pragma once

#include <vector>

#include "engine/motion/Curve.h"
#include "levelscreen/view/BoardFlyAnimation.h"

namespace levelscreen {

// Flies on a way that is bent towards one or two points.
class SimpleBezierMatch3FlyAnimation : public BoardFlyAnimation {
    REFLECTED(BoardFlyAnimation)

    float speed = 8;
    engine::Curve m_flyCurve;
    std::vector<engine::Vec3> bentTowards;  // in the world

protected:
    float Speed() const override { return speed; }
    void Build(engine::Sequence& flight, engine::Vec3 position, float seconds) override;
};

}  // namespace levelscreen
