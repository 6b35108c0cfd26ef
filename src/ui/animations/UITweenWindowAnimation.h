#pragma once

#include <string>
#include <vector>

#include "engine/motion/TweenAnimation.h"
#include "ui/animations/NamedWindowAnimation.h"

namespace ui {

// Opens and closes a window with the tweens that are called "open" and "close". parts/Window.scene
// and parts/Panel.scene have all of it.
class UITweenWindowAnimation : public NamedWindowAnimation {
    REFLECTED(NamedWindowAnimation)

    // On which the tweens lie; unless told, its own object and those right below it.
    engine::Refs<engine::SceneObject> goTargets;

    bool IsAnimationPlaying() override;
    void HideImmediately() override { GoToEnd(CLOSE_ANIMATION_NAME); }
    void ShowImmediately() override { GoToEnd(OPEN_ANIMATION_NAME); }
    void StopAnimation() override;
    void SetDelay(float seconds) override;

    // Tweens of another name, without a sound.
    void PlayCustomAnimation(const std::string& id);
    void PauseAllTweeners(const std::string& animationName);

    void WhenCreated() override { CollectTweens(); }

protected:
    void Play(const std::string& id) override { PlayCustomAnimation(id); }

private:
    void CollectTweens();
    void GoToEnd(const std::string& id);

    std::vector<engine::Ref<engine::TweenAnimation>> _tweenAnimations;
    bool initialized = false;
};

}  // namespace ui
