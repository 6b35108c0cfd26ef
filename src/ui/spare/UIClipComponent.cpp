/*
 * A request is only stored, and a routine, started anew for each, plays the stored one at the end
 * of the step. The immediate path goes straight to the clips and leaves _currentAnimation as it
 * was.
 */
#include "ui/spare/UIClipComponent.h"

namespace ui {

using engine::Tween;
using engine::TweenClip;

FIELDS(UIClipComponent, clipCollection, OnComplete)
METHODS(UIClipComponent, PlayAnimation, PlayAnimationImmediately)

void UIClipComponent::PlayAnimation(const std::string& animation) {
    _nextAnimation = animation;
    pending.Stop();
    pending = PlayNext().Start();
}

engine::Routine UIClipComponent::PlayNext() {
    co_await engine::EndOfStep();
    if (_nextAnimation != _currentAnimation) {
        PlayCustomAnimation(_nextAnimation);
        _currentAnimation = _nextAnimation;
    }
}

void UIClipComponent::PlayCustomAnimation(const std::string& id) {
    if (!clipCollection) {
        return;
    }
    for (Tween& tween : played) {
        tween.Pause();
    }
    played.clear();
    for (TweenClip* clip : clipCollection->Find(id)) {
        if (_pinData) {
            _pinData->Modify(*clip);
            clip->Rebuild(clipCollection->Object());
        }
        clip->Play(clipCollection->Object());
        played.push_back(clip->tween);
    }
    // The clips run side by side, but completion is taken from the first alone, so a longer one
    // may still be playing then. Without clips nothing is reported.
    if (!played.empty()) {
        played.front().AlsoOnComplete(this, &UIClipComponent::Complete);
    }
}

}  // namespace ui
