#pragma once

#include <string>
#include <vector>

#include "engine/motion/TweenClips.h"
#include "engine/scene/Routine.h"
#include "startup/audio/AudioManager.h"
#include "ui/animations/UIBaseWindowAnimation.h"

namespace ui {

// Opens and closes a window with the clips that are called "open" and "close".
class UITweenClipWindowAnimation : public UIBaseWindowAnimation {
    REFLECTED(UIBaseWindowAnimation)

    static constexpr const char* OPEN_ANIMATION_NAME = "open";
    static constexpr const char* CLOSE_ANIMATION_NAME = "close";

    engine::Ref<engine::TweenClips> clipCollection;  // unless told, that on the same object
    // Starts them at the end of the step, so that of several requests only the last counts.
    bool useEndOfFrameWait = false;
    startup::AudioClipType openClipType = startup::AudioClipType::DefaultWindowOpen;
    startup::AudioManager::CustomClipInfo openClipInfo;  // for the type Custom
    startup::AudioClipType closeClipType = startup::AudioClipType::DefaultWindowClose;
    startup::AudioManager::CustomClipInfo closeClipInfo;
    bool playAudio = true;

    void PlayOpenAnimation() override;
    void PlayCloseAnimation() override;
    void UpdateAnimation() override {}
    bool IsAnimationPlaying() override;
    void HideImmediately() override;
    void ShowImmediately() override;
    void StopAnimation() override;
    void SetDelay(float seconds) override;

    void PlayCustomAnimation(const std::string& id);
    void PlayAnimationImmediately(const std::string& id) { PlayCustomAnimation(id); }
    void PlayAnimation(const std::string& id);  // at the end of the step
    void PauseAllTweeners(const std::string& animationName);
    // Whoever waits for the animation goes on at once.
    void DoNotWait() { isPlaying = false; }

    void WhenCreated() override;

private:
    engine::Routine PlayNextAnimation();
    // All clips, or those of one name.
    std::vector<engine::TweenClip*> Clips(const std::string& id = "") const;
    void PlaySound(startup::AudioClipType type,
                   const startup::AudioManager::CustomClipInfo& custom) const;

    bool isPlaying = false;
    std::string _currentAnimation;  // the last that was started at the end of a step
    std::string _nextAnimation;
    engine::RoutineHandle pendingStart;
};

}  // namespace ui
