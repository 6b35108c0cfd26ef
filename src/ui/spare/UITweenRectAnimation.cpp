/*
 * Widens an element by moving one of its horizontal anchors, while the opposite edge stays put.
 * The side chosen in Init decides which anchor moves and where it ends.
 */
#include "ui/spare/UITweenRectAnimation.h"

namespace ui {

using engine::RectTransform;
using engine::Tween;

NAMES(DialogueNamePosition, Left, Right)
FIELDS(UITweenRectAnimation, startAnchorX, showSide, SetOnAwake)
METHODS(UITweenRectAnimation, Init)

void UITweenRectAnimation::WhenCreated() {
    if (SetOnAwake) {
        Init(showSide);
    }
}

void UITweenRectAnimation::Init(DialogueNamePosition side) {
    // Must precede Place, which picks the anchor by the side.
    showSide = side;
    Place(State::Hidden);
}

void UITweenRectAnimation::HideElement(UIAnimationMode) {
    // Cleared before the two notifications, so whoever they reach already finds the element
    // hidden. Both follow at once, whatever the mode.
    isElementShown = false;
    onHideStart();
    onHideComplete();
}

void UITweenRectAnimation::ForceHideElement(float) {
    HideElement(UIAnimationMode::Immediate);
}

void UITweenRectAnimation::Place(State state) {
    float anchor = state == State::Shown ? End() : startAnchorX;
    // With startAnchorX 0.5, the right side moves the minimum from 0.5 to 0, the left side the
    // maximum from 0.5 to 1.
    showSide == DialogueNamePosition::Right ? SetAnchorMinX(anchor) : SetAnchorMaxX(anchor);
}

// Goes on with its own side when the element begins to open from the other one.
Tween UITweenRectAnimation::TweenTo(State, float seconds) {
    if (showSide == DialogueNamePosition::Right) {
        return Tween::Change(
            this, [this] { return GetAnchorMinX(); }, [this](float x) { SetAnchorMinX(x); }, End(),
            seconds);
    }
    return Tween::Change(
        this, [this] { return GetAnchorMaxX(); }, [this](float x) { SetAnchorMaxX(x); }, End(),
        seconds);
}

void UITweenRectAnimation::SetAnchorMinX(float value) {
    RectTransform& element = Element();
    // SetAnchors takes both corners, so the y and the other corner are passed back unchanged.
    element.SetAnchors({value, element.AnchorMin().y}, element.AnchorMax());
}

void UITweenRectAnimation::SetAnchorMaxX(float value) {
    RectTransform& element = Element();
    element.SetAnchors(element.AnchorMin(), {value, element.AnchorMax().y});
}

}  // namespace ui
