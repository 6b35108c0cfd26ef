#pragma once

#include "core/types/BoosterType.h"
#include "core/types/SoftCurrencyType.h"
#include "engine/motion/Tween.h"

namespace game {
class ProductSource;
}  // namespace game

namespace rewards {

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

    // Where rewards fly to in the park: the counter of a currency, that of lives, and for boosters
    // the level button. Null while the park has no window.
    static engine::SceneObject* GetItemOnGameUI(core::SoftCurrencyType currency);
    static engine::SceneObject* GetItemOnGameUI();
    static engine::SceneObject* GetItemOnGameUI(core::BoosterType booster);
    static engine::SceneObject* GetItemOnGameUIByProductSource(const game::ProductSource* source);
};

}  // namespace rewards
