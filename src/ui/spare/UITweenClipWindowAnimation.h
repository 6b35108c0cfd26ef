#pragma once

#include <string>
#include <vector>

#include "engine/motion/Clip.h"
#include "engine/motion/TweenClips.h"
#include "engine/scene/Routine.h"
#include "ui/animations/NamedWindowAnimation.h"

namespace ui {

// Opens and closes a window with the clips that are called "open" and "close".
class UITweenClipWindowAnimation : public NamedWindowAnimation {
    REFLECTED(NamedWindowAnimation)

    engine::Ref<engine::TweenClips> clipCollection;  // unless told, that on the same object
    // Starts them at the end of the step, so that of several requests only the last counts.
    bool useEndOfFrameWait = false;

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

protected:
    void Play(const std::string& id) override;

private:
    engine::Routine PlayNextAnimation();
    engine::TweenClips& Clips();

    bool isPlaying = false;
    std::string _currentAnimation;  // the last that was started at the end of a step
    std::string _nextAnimation;
    engine::RoutineHandle pendingStart;
};

}  // namespace ui
