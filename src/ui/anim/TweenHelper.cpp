/*
 * Finds a motion by its id and plays it. The duration is passed on untouched, so OwnDuration still
 * means the time of the set that is found.
 */
#include "ui/anim/TweenHelper.h"

#include "engine/base/FindIn.h"

namespace ui {

FIELDS(TweenHelper, sets)

engine::Tween TweenHelper::Play(std::string_view id, const TweenTargets& targets,
                                engine::Vec3 startPoint, engine::Vec3 endPoint,
                                float duration) const {
    auto* set = engine::FindIn(sets, id, &TweenAnimationSet::id);
    return set ? set->DOPlay(targets, startPoint, endPoint, duration) : engine::Tween();
}

}  // namespace ui
