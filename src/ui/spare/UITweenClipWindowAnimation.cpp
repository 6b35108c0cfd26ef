/*
 * Plays the clips of a window by name, either at once or at the end of the step. A deferred
 * request is kept in _nextAnimation and started by a routine, which a newer request stops and
 * replaces. isPlaying is set on each request and cleared when the clips are found to be done.
 */
#include "ui/spare/UITweenClipWindowAnimation.h"

#include <algorithm>
#include <utility>

namespace ui {

using engine::TweenClip;

FIELDS(UITweenClipWindowAnimation, clipCollection, useEndOfFrameWait)
METHODS(UITweenClipWindowAnimation, PlayCustomAnimation, PlayAnimation, PauseAllTweeners, DoNotWait)

// Whoever made it may ask before it is created.
engine::TweenClips& UITweenClipWindowAnimation::Clips() {
    if (!clipCollection) {
        clipCollection = &Object().GetOrAdd<engine::TweenClips>();
    }
    return *clipCollection;
}

// --- playing

void UITweenClipWindowAnimation::Play(const std::string& id) {
    useEndOfFrameWait ? PlayAnimation(id) : PlayCustomAnimation(id);
}

void UITweenClipWindowAnimation::PlayCustomAnimation(const std::string& id) {
    isPlaying = true;
    Clips().Play(id);
}

void UITweenClipWindowAnimation::PlayAnimation(const std::string& id) {
    _nextAnimation = id;
    // Without this the routine of an earlier request in the same step would run too.
    pendingStart.Stop();
    isPlaying = true;
    pendingStart = PlayNextAnimation().Start();
}

engine::Routine UITweenClipWindowAnimation::PlayNextAnimation() {
    co_await engine::EndOfStep();
    // The name started last by this routine is not started again: after "open", a request for
    // "close" and then "open" in one step plays nothing.
    if (_nextAnimation != _currentAnimation) {
        PlayCustomAnimation(_nextAnimation);
        _currentAnimation = _nextAnimation;
    }
}

bool UITweenClipWindowAnimation::IsAnimationPlaying() {
    // The clips do not move yet while the start is pending, so asking them would report the end
    // too early.
    if (pendingStart.IsRunning()) {
        return true;
    }
    // Once false it stays false until the next request, even if clips are started by other means.
    isPlaying = isPlaying && Clips().IsPlaying();
    return isPlaying;
}

// --- ending

void UITweenClipWindowAnimation::HideImmediately() {
    for (TweenClip* clip : Clips().Find(CLOSE_ANIMATION_NAME)) {
        if (clip->tween.IsPlaying()) {
            clip->tween.Complete();
        }
    }
}

// Whatever was closed before has to come back, so the clips go from their beginning to their end.
void UITweenClipWindowAnimation::ShowImmediately() {
    // A closing that still runs would go on changing the window after the open clips have reached
    // their end.
    StopAnimation();
    for (TweenClip* clip : Clips().Find(OPEN_ANIMATION_NAME)) {
        clip->tween.Restart();
        clip->tween.Complete();
    }
}

void UITweenClipWindowAnimation::StopAnimation() {
    for (TweenClip& clip : Clips().clips) {
        if (clip.tween.IsPlaying()) {
            clip.tween.Complete(engine::Callbacks::Skip);
        }
    }
}

void UITweenClipWindowAnimation::PauseAllTweeners(const std::string& animationName) {
    for (TweenClip* clip : Clips().Find(animationName)) {
        clip->tween.Pause();
    }
}

void UITweenClipWindowAnimation::SetDelay(float seconds) {
    for (TweenClip& clip : Clips().clips) {
        clip.delay = seconds;
        clip.tween.SetDelay(seconds);
    }
}

}  // namespace ui
