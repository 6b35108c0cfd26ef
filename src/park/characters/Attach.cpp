/*
 * Hangs objects on points of others and lets them go again, by changing the parent first and then
 * moving them, at once or over time. What is let go becomes a child of Characters::Home().
 */
#include "park/characters/Attach.h"

#include "engine/base/Log.h"
#include "engine/motion/Tween.h"
#include "park/characters/Characters.h"

namespace park {

using engine::Ease;
using engine::SceneObject;
using engine::Tween;
using engine::Vec3;

FIELDS(AttachManager, points)
FIELDS(AttachPoint, id, ease)

void AttachManager::Attach(int index, SceneObject& target, Vec3 localPosition, float speed,
                           Ease ease) {
    SceneObject* point = points.at(index);
    // An empty slot is logged, and the target keeps its parent and place.
    if (!point) {
        return engine::Log::Error("Not find Attach point index = {0}", index);
    }
    // The parent comes first, because localPosition is measured from it.
    target.SetParent(point);
    if (speed > 0) {
        Tween::Move(target, localPosition, speed).SetEase(ease);
    } else {
        target.SetPosition(localPosition);
    }
}

void AttachManager::Detach(SceneObject& target, Vec3 worldPosition, float speed, Ease ease) {
    target.SetParent(Characters::Home());
    if (speed > 0) {
        Tween::MoveInWorld(target, worldPosition, speed).SetEase(ease);
    } else {
        target.SetWorldPosition(worldPosition);
    }
}

constexpr float SecondsToAttach = 1;

void AttachPoint::Attach(SceneObject& target) {
    // A later Attach replaces this one, and Detach then ignores the earlier object, which stays a
    // child of the point.
    m_Target = &target;
    target.SetParent(&Object());
    Tween::Move(target, {}, SecondsToAttach).SetEase(ease);
}

void AttachPoint::Detach(SceneObject& target, Vec3 position) {
    if (&target == m_Target) {
        target.SetParent(Characters::Home());
        Tween::MoveInWorld(target, position, SecondsToAttach).SetEase(ease);
    }
}

}  // namespace park
