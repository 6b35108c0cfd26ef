/*
 * Moves an element between two anchored positions: fromPosition is where it is shown, toPosition
 * where it is hidden. At creation the one for the current state is taken from the element itself,
 * so only the other has to be set. The second class also switches the object on before it is shown
 * and off once it is hidden.
 */
#include "ui/anim/UITweenMoveAnimation.h"

namespace ui {

FIELDS(UITweenMoveAnimation, fromPosition, toPosition)
FIELDS(UITweenMoveAnimationWithDisable)

void UITweenMoveAnimation::WhenCreated() {
    (isElementShown ? fromPosition : toPosition) = Element().AnchoredPosition();
}

void UITweenMoveAnimation::Place(State state) {
    Element().SetAnchoredPosition(state == State::Shown ? fromPosition : toPosition);
}

engine::Tween UITweenMoveAnimation::TweenTo(State state, float seconds) {
    engine::Vec2 goal = state == State::Shown ? fromPosition : toPosition;
    return engine::Tween::Move(Element(), goal, seconds).SetSnapping(useSnapping);
}

// Whatever mode is asked for, the element moves in from where it is.
void UITweenMoveAnimationWithDisable::ShowElement(UIAnimationMode) {
    isElementShown = true;  // being switched on for the first time, it looks at this
    Object().SetActive(true);
    UITweenMoveAnimation::ShowElement(UIAnimationMode::Default);
}

void UITweenMoveAnimationWithDisable::HideElement(UIAnimationMode mode) {
    UITweenMoveAnimation::HideElement(mode);
    if (mode == UIAnimationMode::Immediate) {
        // This mode starts no tween, so the last one in the list, if any, would belong to an
        // earlier movement.
        SwitchOffWhenHidden();
    } else {
        // It may have been shown again by then.
        GetLastTween().OnComplete(this, &UITweenMoveAnimationWithDisable::SwitchOffWhenHidden);
    }
}

}  // namespace ui
