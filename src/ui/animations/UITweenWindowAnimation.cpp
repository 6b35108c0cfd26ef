#include "ui/animations/UITweenWindowAnimation.h"

#include <algorithm>
#include <utility>

namespace ui {

using engine::Ref;
using engine::SceneObject;
using engine::Tween;
using engine::TweenAnimation;

FIELDS(UITweenWindowAnimation, goTargets)
METHODS(UITweenWindowAnimation, PlayCustomAnimation, PauseAllTweeners)

void UITweenWindowAnimation::CollectTweens() {
    if (std::exchange(initialized, true)) {
        return;
    }
    if (goTargets.empty()) {
        goTargets.emplace_back(&Object());
        for (auto& child : Object().Children()) {
            goTargets.emplace_back(child.get());
        }
    }
    for (const Ref<SceneObject>& target : goTargets) {
        for (TweenAnimation* one : target->GetAll<TweenAnimation>()) {
            _tweenAnimations.emplace_back(one);
        }
    }
}

void UITweenWindowAnimation::PlayCustomAnimation(const std::string& id) {
    for (const Ref<SceneObject>& target : goTargets) {
        Tween::RestartAll(target, id);
    }
}

bool UITweenWindowAnimation::IsAnimationPlaying() {
    return std::ranges::any_of(_tweenAnimations, [](const TweenAnimation* one) {
        return one && !one->doNotWait && one->tween.IsPlaying();
    });
}

// From the beginning, since one that is at its end wouldn't move again.
void UITweenWindowAnimation::GoToEnd(const std::string& id) {
    StopAnimation();
    for (TweenAnimation* one : _tweenAnimations) {
        if (one && one->id == id) {
            one->tween.Restart();
            one->tween.Complete();
        }
    }
}

void UITweenWindowAnimation::StopAnimation() {
    for (TweenAnimation* one : _tweenAnimations) {
        if (one && one->tween.IsPlaying()) {
            one->tween.Complete();
        }
    }
}

void UITweenWindowAnimation::PauseAllTweeners(const std::string& animationName) {
    for (TweenAnimation* one : _tweenAnimations) {
        if (one && one->id == animationName) {
            one->tween.Pause();
        }
    }
}

void UITweenWindowAnimation::SetDelay(float seconds) {
    CollectTweens();
    for (TweenAnimation* one : _tweenAnimations) {
        if (one) {
            one->delay = seconds;  // for a tween that isn't made yet
            one->tween.SetDelay(seconds);
        }
    }
}

}  // namespace ui
