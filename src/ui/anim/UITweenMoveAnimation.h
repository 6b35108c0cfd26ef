#pragma once

#include "ui/anim/UITweenBaseAnimation.h"

namespace ui {

// Slides in and out. Where it stands in its file is the place of its first state:
//
//     lives: Counter, at top-left 40 -40
//       + UITweenMoveAnimation toPosition 40 200
class UITweenMoveAnimation : public UITweenBaseAnimation {
    REFLECTED(UITweenBaseAnimation)

    engine::Vec2 fromPosition;  // shown
    engine::Vec2 toPosition;    // hidden

    void WhenCreated() override;

protected:
    void Place(State state) override;
    engine::Tween TweenTo(State state, float seconds) override;
};

// Is only switched on while it is shown. Both places are told.
class UITweenMoveAnimationWithDisable : public UITweenMoveAnimation {
    REFLECTED(UITweenMoveAnimation)

    void ShowElement(UIAnimationMode mode) override;  // always slides
    void HideElement(UIAnimationMode mode) override;

    void WhenCreated() override { SwitchOffWhenHidden(); }

private:
    void SwitchOffWhenHidden() { Object().SetActive(isElementShown); }
};

}  // namespace ui
