#pragma once

#include "engine/motion/Tween.h"

namespace core {

// Flights of rewards to where they belong.
struct SceneObjectExtensions {
    using Vec3 = engine::Vec3;

    // In an arc from one object to another.
    static engine::Tween FlyToPoint(engine::SceneObject& flying, const engine::SceneObject& start,
                                    const engine::SceneObject& end, float duration,
                                    engine::PathKind pathType);

    // From the first point to the last, bent towards those between.
    static engine::Tween FlyToPointBezier(engine::Moved flying, Vec3 p0, Vec3 p1, Vec3 p2,
                                          float duration, engine::PathKind pathType);
    static engine::Tween FlyToPointBezier(engine::Moved flying, Vec3 p0, Vec3 p1, Vec3 p2, Vec3 p3,
                                          float duration, engine::PathKind pathType);

    // Awaits UIGameWindow: GetItemOnGameUI for a currency, a booster and lives, and
    // GetItemOnGameUIByProductSource, tell here where in it a reward flies. UIGameWindowHelperSO,
    // through which scenes call it, goes into core/scene-events.
};

}  // namespace core
