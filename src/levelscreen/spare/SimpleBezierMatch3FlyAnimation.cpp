/*
 * Builds a flight from where the object is now to its goal, along a Bezier path of a hundred
 * points that a tween then follows.
 */
#include "levelscreen/spare/SimpleBezierMatch3FlyAnimation.h"

#include "ui/anim/SimpleBezierPath.h"

namespace levelscreen {

FIELDS(SimpleBezierMatch3FlyAnimation, speed, m_flyCurve, bentTowards)

void SimpleBezierMatch3FlyAnimation::Build(engine::Sequence& flight, engine::Vec3 position,
                                           float seconds) {
    std::vector<engine::Vec3> path(100);
    const engine::Vec3 start = Object().WorldPosition();
    // Points after the second are ignored. Without any, the middle between start and goal stands
    // in, 2 on the way from 0 to 4, and the way is straight.
    if (bentTowards.size() > 1) {
        ui::SimpleBezierPath::GetPath(start, bentTowards[0], bentTowards[1], position, path);
    } else {
        engine::Vec3 towards = bentTowards.empty() ? (start + position) / 2 : bentTowards[0];
        ui::SimpleBezierPath::GetPath(start, towards, position, path);
    }
    flight.Append(
        engine::Tween::MoveAlongInWorld(*this, path, engine::PathKind::CatmullRom, seconds)
            .SetEase(m_flyCurve));
}

}  // namespace levelscreen
