/*
 * Restarts the tweens of an id on each target and asks those same tweens whether they still play,
 * so no state is kept here.
 */
#include "ui/spare/UITweenElementAnimation.h"

#include <algorithm>

namespace ui {

using engine::Ref;
using engine::SceneObject;
using engine::Tween;
using engine::TweenAnimation;

FIELDS(UITweenElementAnimation, goTargets)
METHODS(UITweenElementAnimation, PlayAnimation)

void UITweenElementAnimation::PlayAnimation(const std::string& animName) {
    for (const Ref<SceneObject>& target : goTargets) {
        Tween::RestartAll(target, animName);
    }
}

bool UITweenElementAnimation::IsAnimationPlaying(const std::string& animName) const {
    auto plays = [&](const TweenAnimation* one) {
        return one->id == animName && one->tween.IsPlaying();
    };
    return std::ranges::any_of(goTargets, [&](const Ref<SceneObject>& target) {
        // Targets that are gone are passed over, and an empty list counts as not playing.
        return target && std::ranges::any_of(target->GetAll<TweenAnimation>(), plays);
    });
}

}  // namespace ui
