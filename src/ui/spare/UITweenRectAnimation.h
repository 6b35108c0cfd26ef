#pragma once

#include "ui/anim/UITweenBaseAnimation.h"

namespace ui {

enum class DialogueNamePosition { Left, Right };

// Opens from one side until it is as wide as what it lies in, like the cloud of a dialogue from the
// side of who speaks. It goes without a movement.
class UITweenRectAnimation : public UITweenBaseAnimation {
    REFLECTED(UITweenBaseAnimation)

    float startAnchorX = 0.5f;
    DialogueNamePosition showSide = DialogueNamePosition::Left;
    bool SetOnAwake = false;

    // Narrow again, ready to open from that side.
    void Init(DialogueNamePosition side);

    void HideElement(UIAnimationMode mode) override;
    void ForceHideElement(float closeDuration) override;

    void SetAnchorMinX(float value);
    void SetAnchorMaxX(float value);
    float GetAnchorMinX() const { return Element().AnchorMin().x; }
    float GetAnchorMaxX() const { return Element().AnchorMax().x; }

    void WhenCreated() override;

protected:
    void Place(State state) override;
    engine::Tween TweenTo(State state, float seconds) override;

private:
    float End() const { return showSide == DialogueNamePosition::Right ? 0 : 1; }
};

}  // namespace ui
