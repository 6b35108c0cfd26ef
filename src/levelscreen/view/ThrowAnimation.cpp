/*
 * Moves the object along a path of 15 points while it grows to full size. With a height of 0 the
 * inner control points fall onto the ends, which makes the path straight.
 */
#include "levelscreen/view/ThrowAnimation.h"

#include "ui/anim/SimpleBezierPath.h"

namespace levelscreen {

FIELDS(ThrowAnimation, height, lookAhead, ease, startSize)

void ThrowAnimation::Build(engine::Sequence& flight, engine::Vec3 position, float seconds) {
    constexpr float SecondsToGrow = 0.35f;
    constexpr int PointsOfArc = 15;
    const engine::Vec3 start = Object().WorldPosition();
    const engine::Vec3 up(0, height);
    std::vector<engine::Vec3> path(PointsOfArc);
    ui::SimpleBezierPath::GetPath(start, start + up, position + up, position, path);
    // Turning its right side to the left would put it on its head, so its height is mirrored.
    const bool isUpsideDown = lookAhead > 0 && position.x < start.x;
    const engine::Vec3 size(1, isUpsideDown ? -1.f : 1.f, 1);
    flight
        .Append(engine::Tween::MoveAlongInWorld(*this, path, engine::PathKind::CatmullRom, seconds,
                                                lookAhead)
                    .SetEase(ease))
        .Join(engine::Tween::Scale(*this, size, SecondsToGrow).From(size * startSize));
}

}  // namespace levelscreen
