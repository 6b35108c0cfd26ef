#include "ui/animations/UITweenClipWindowAnimation.h"

#include <algorithm>
#include <utility>

namespace ui {

using engine::TweenClip;
using startup::AudioClipType;
using startup::AudioManager;

FIELDS(UITweenClipWindowAnimation, clipCollection, useEndOfFrameWait, openClipType, openClipInfo,
       closeClipType, closeClipInfo, playAudio)
METHODS(UITweenClipWindowAnimation, PlayCustomAnimation, PlayAnimation, PauseAllTweeners, DoNotWait)

void UITweenClipWindowAnimation::WhenCreated() {
    if (!clipCollection) {
        clipCollection = Object().Get<engine::TweenClips>();
    }
}

std::vector<TweenClip*> UITweenClipWindowAnimation::Clips(const std::string& id) const {
    std::vector<TweenClip*> found;
    if (clipCollection) {
        for (TweenClip& clip : clipCollection->clips) {
            if (id.empty() || clip.name == id) {
                found.push_back(&clip);
            }
        }
    }
    return found;
}

// --- playing

void UITweenClipWindowAnimation::PlayOpenAnimation() {
    useEndOfFrameWait ? PlayAnimation(OPEN_ANIMATION_NAME)
                      : PlayCustomAnimation(OPEN_ANIMATION_NAME);
    PlaySound(openClipType, openClipInfo);
}

void UITweenClipWindowAnimation::PlayCloseAnimation() {
    useEndOfFrameWait ? PlayAnimation(CLOSE_ANIMATION_NAME)
                      : PlayCustomAnimation(CLOSE_ANIMATION_NAME);
    PlaySound(closeClipType, closeClipInfo);
}

void UITweenClipWindowAnimation::PlayCustomAnimation(const std::string& id) {
    isPlaying = true;
    if (clipCollection) {
        clipCollection->Play(id);
    }
}

void UITweenClipWindowAnimation::PlayAnimation(const std::string& id) {
    _nextAnimation = id;
    pendingStart.Stop();
    isPlaying = true;
    pendingStart = PlayNextAnimation().Start();
}

engine::Routine UITweenClipWindowAnimation::PlayNextAnimation() {
    co_await engine::EndOfStep();
    if (_nextAnimation != _currentAnimation) {
        PlayCustomAnimation(_nextAnimation);
        _currentAnimation = _nextAnimation;
    }
}

bool UITweenClipWindowAnimation::IsAnimationPlaying() {
    if (pendingStart.IsRunning()) {
        return true;
    }
    isPlaying = isPlaying && clipCollection && clipCollection->IsPlaying();
    return isPlaying;
}

// --- ending

void UITweenClipWindowAnimation::HideImmediately() {
    for (TweenClip* clip : Clips(CLOSE_ANIMATION_NAME)) {
        if (clip->tween.IsPlaying()) {
            clip->tween.Complete();
        }
    }
}

// Whatever was closed before has to come back, so the clips go from their beginning to their end.
void UITweenClipWindowAnimation::ShowImmediately() {
    StopAnimation();
    for (TweenClip* clip : Clips(OPEN_ANIMATION_NAME)) {
        clip->tween.Restart();
        clip->tween.Complete();
    }
}

void UITweenClipWindowAnimation::StopAnimation() {
    for (TweenClip* clip : Clips()) {
        if (clip->tween.IsPlaying()) {
            clip->tween.Complete(engine::Callbacks::Skip);
        }
    }
}

void UITweenClipWindowAnimation::PauseAllTweeners(const std::string& animationName) {
    for (TweenClip* clip : Clips(animationName)) {
        clip->tween.Pause();
    }
}

void UITweenClipWindowAnimation::SetDelay(float seconds) {
    for (TweenClip* clip : Clips()) {
        clip->delay = seconds;
        clip->tween.SetDelay(seconds);
    }
}

void UITweenClipWindowAnimation::PlaySound(AudioClipType type,
                                           const AudioManager::CustomClipInfo& custom) const {
    AudioManager* audio = AudioManager::Instance();
    if (!playAudio || !audio) {
        return;
    }
    if (type == AudioClipType::Custom) {
        audio->PlaySceneSound(custom.customClipContainerName, custom.customClipName);
    } else {
        audio->PlayDefaultUISound(type);
    }
}

}  // namespace ui
