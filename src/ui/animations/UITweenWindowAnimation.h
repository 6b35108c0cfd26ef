#pragma once

#include <string>
#include <vector>

#include "engine/motion/TweenAnimation.h"
#include "startup/audio/AudioClipType.h"
#include "ui/animations/UIBaseWindowAnimation.h"

namespace ui {

// Opens and closes a window with the tweens that are called "open" and "close". parts/Window.scene
// and parts/Panel.scene have all of it.
class UITweenWindowAnimation : public UIBaseWindowAnimation {
    REFLECTED(UIBaseWindowAnimation)

    static constexpr const char* OPEN_ANIMATION_NAME = "open";
    static constexpr const char* CLOSE_ANIMATION_NAME = "close";

    // On which the tweens lie; unless told, its own object and those right below it.
    std::vector<engine::Ref<engine::SceneObject>> goTargets;
    startup::AudioClipType openClipType = startup::AudioClipType::DefaultWindowOpen;
    startup::AudioClipType closeClipType = startup::AudioClipType::DefaultWindowClose;
    bool playAudio = true;

    void PlayOpenAnimation() override;
    void PlayCloseAnimation() override;
    void UpdateAnimation() override {}
    bool IsAnimationPlaying() override;
    void HideImmediately() override { GoToEnd(CLOSE_ANIMATION_NAME); }
    void ShowImmediately() override { GoToEnd(OPEN_ANIMATION_NAME); }
    void StopAnimation() override;
    void SetDelay(float seconds) override;

    // Tweens of another name, without a sound.
    void PlayCustomAnimation(const std::string& id);
    void PauseAllTweeners(const std::string& animationName);

    void WhenCreated() override { CollectTweens(); }

private:
    void CollectTweens();
    void GoToEnd(const std::string& id);
    void PlaySound(startup::AudioClipType clip) const;

    std::vector<engine::Ref<engine::TweenAnimation>> _tweenAnimations;
    bool initialized = false;
};

}  // namespace ui
