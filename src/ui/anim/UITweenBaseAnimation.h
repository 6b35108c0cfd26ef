#pragma once

#include <vector>

#include "engine/motion/Tween.h"
#include "ui/anim/UIElementBaseAnimation.h"

namespace ui {

// An element that goes between two states with a tween, and tells when.
class UITweenBaseAnimation : public UIElementBaseAnimation {
    REFLECTED(UIElementBaseAnimation)

    float duration = 0.3f;       // seconds
    bool useSnapping = false;    // only whole units on the way
    bool isElementShown = true;  // or about to be

    engine::Event<> onShowStart;
    engine::Event<> onShowComplete;
    engine::Event<> onHideStart;
    engine::Event<> onHideComplete;

    void ShowElement(UIAnimationMode mode) override;
    void HideElement(UIAnimationMode mode) override;
    // The newest movement alone.
    bool IsAnimationPlaying() const override { return GetLastTween().IsPlaying(); }

    void ForceShowElement(float openDuration);
    virtual void ForceHideElement(float closeDuration);
    void Toggle();
    engine::Tween GetLastTween() const;

protected:
    enum class State { Hidden, Shown };

    virtual void Place(State state) = 0;
    virtual engine::Tween TweenTo(State state, float seconds) = 0;

    void Start(State state, float seconds);

private:
    void Change(State state, UIAnimationMode mode);

    // The newest last. One that another has overtaken runs on to its end.
    std::vector<engine::Tween> _lastTweens;
};

}  // namespace ui
