/*
 * Shows and hides an element with tweens and raises an event at the start and at the end of each
 * change. ShowElement and HideElement go through Change, which either places the element at once
 * or calls Start; the forced ones go straight to Start with a time of their own. Subclasses tell
 * through Place and TweenTo what the two states are.
 */
#include "ui/anim/UITweenBaseAnimation.h"

namespace ui {

using engine::Tween;

FIELDS(UITweenBaseAnimation, duration, useSnapping, isElementShown, onShowStart, onShowComplete,
       onHideStart, onHideComplete)
METHODS(UITweenBaseAnimation, ForceShowElement, ForceHideElement, Toggle)

void UITweenBaseAnimation::ShowElement(UIAnimationMode mode) {
    onShowStart();
    Change(State::Shown, mode);
}

void UITweenBaseAnimation::HideElement(UIAnimationMode mode) {
    onHideStart();
    Change(State::Hidden, mode);
}

void UITweenBaseAnimation::ForceShowElement(float openDuration) {
    onShowStart();
    Start(State::Shown, openDuration);
}

void UITweenBaseAnimation::ForceHideElement(float closeDuration) {
    onHideStart();
    Start(State::Hidden, closeDuration);
}

void UITweenBaseAnimation::Toggle() {
    // The flag changes when a movement starts, not when it ends, so a second Toggle on the way
    // turns the element back.
    isElementShown ? HideElement(UIAnimationMode::Default) : ShowElement(UIAnimationMode::Default);
}

Tween UITweenBaseAnimation::GetLastTween() const {
    return _lastTweens.empty() ? Tween() : _lastTweens.back();
}

void UITweenBaseAnimation::Change(State state, UIAnimationMode mode) {
    if (mode != UIAnimationMode::Immediate) {
        if (mode == UIAnimationMode::Force) {
            Place(state == State::Shown ? State::Hidden : State::Shown);
        }
        Start(state, duration);
        return;
    }
    isElementShown = state == State::Shown;
    // Walks a copy, since a listener to a completion may show or hide the element again and so
    // change the list.
    for (Tween tween : std::vector(_lastTweens)) {
        tween.Complete();
    }
    // Comes after the older tweens are completed, as those may have led to the other state.
    Place(state);
    (state == State::Shown ? onShowComplete : onHideComplete)();
}

void UITweenBaseAnimation::Start(State state, float seconds) {
    isElementShown = state == State::Shown;
    std::erase_if(_lastTweens, [](const Tween& tween) { return !tween.IsPlaying(); });
    Tween tween = TweenTo(state, seconds);
    // Refers to an event of this object and not to a local one, so the callback can still use it
    // after Start has returned.
    auto& complete = state == State::Shown ? onShowComplete : onHideComplete;
    tween.OnComplete(this, [&complete] { complete(); });
    _lastTweens.push_back(tween);
}

}  // namespace ui
