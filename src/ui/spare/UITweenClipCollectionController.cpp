/*
 * Finds clips by name in one collection and drives their tweens. Both ways of playing go through
 * Play, which reports an unknown name in the log and returns null.
 */
#include "ui/spare/UITweenClipCollectionController.h"

#include "engine/base/Log.h"

namespace ui {

using engine::TweenClip;

FIELDS(UITweenClipCollectionController, _tweenCollection)
METHODS(UITweenClipCollectionController, PlayAnimation, PauseAnimation, StopAnimation)

TweenClip* UITweenClipCollectionController::GetClip(const std::string& animationName) const {
    std::vector<TweenClip*> found = _tweenCollection->Find(animationName);
    return found.empty() ? nullptr : found.front();
}

TweenClip* UITweenClipCollectionController::Play(const std::string& animationName) {
    TweenClip* clip = GetClip(animationName);
    if (clip) {
        clip->Play(_tweenCollection->Object());
    } else {
        engine::Log::Error("{0}: Cannot find animation: {1}", Object().Name(), animationName);
    }
    return clip;
}

void UITweenClipCollectionController::PlayAnimation(const std::string& animationName) {
    Play(animationName);
}

void UITweenClipCollectionController::PlayAnimationWithCallback(const std::string& animationName,
                                                                std::function<void()> callback,
                                                                float delay) {
    // For an unknown name neither the delay nor the callback is set, so a caller must not count on
    // being called back.
    if (TweenClip* clip = Play(animationName)) {
        clip->tween.SetDelay(delay);
        if (callback) {
            clip->tween.OnComplete(this, std::move(callback));
        }
    }
}

void UITweenClipCollectionController::PauseAnimation(const std::string& animationName) {
    // Unlike playing, pausing an unknown name passes without a log entry.
    if (TweenClip* clip = GetClip(animationName)) {
        clip->tween.Pause();
    }
}

void UITweenClipCollectionController::StopAnimation() {
    for (TweenClip& clip : _tweenCollection->clips) {
        // Pause alone would hold the tween wherever it is; Restart first takes it back to its
        // beginning, and Pause then keeps it from running on.
        clip.tween.Restart();
        clip.tween.Pause();
    }
}

}  // namespace ui
