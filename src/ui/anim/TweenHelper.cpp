#include "ui/anim/TweenHelper.h"

#include <algorithm>

namespace ui {

FIELDS(TweenHelper, sets)

engine::Tween TweenHelper::Play(std::string_view id, const TweenTargets& targets,
                                engine::Vec3 startPoint, engine::Vec3 endPoint,
                                float duration) const {
    auto set = std::ranges::find(sets, id, &TweenAnimationSet::id);
    return set == sets.end() ? engine::Tween()
                             : set->DOPlay(targets, startPoint, endPoint, duration);
}

}  // namespace ui
