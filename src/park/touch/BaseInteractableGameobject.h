#pragma once

#include "engine/input/Pointer.h"
#include "engine/scene/Routine.h"

namespace park {

// Something in the park that answers a finger: a building, a stall, a character. It needs a
// TouchBox. A short touch is a click, a longer one a press; a drag moves the park and is neither.
// While a second finger is down, nothing counts.
class BaseInteractableGameobject : public engine::Component,
                                   public engine::TakesPress,
                                   public engine::TakesClick,
                                   public engine::TakesDrag,
                                   public engine::TakesHover {
    REFLECTED(engine::Component)

    float maxClickDuration = 0.5f;  // seconds
    float maxPressDuration = 2;     // then a press ends by itself
    bool handlePressEvent = false;  // presses matter here

    virtual void EnableInteract() = 0;
    virtual void DisableInteract() = 0;

    virtual void OnClick(const engine::Pointer&) {}
    virtual void OnPress(const engine::Pointer&, float /*pressDuration*/) {}  // in each step
    virtual void OnBreakPress(const engine::Pointer&) {}                      // maybe twice

    void WhenPressed(const engine::Pointer& pointer) override;
    void WhenReleased(const engine::Pointer& pointer) override;
    void WhenClicked(const engine::Pointer& pointer) override;

protected:
    static bool IsMultiTouch();

private:
    engine::Routine Press();

    static constexpr double Never = -1e9;

    double lastPointerDownTime = Never;
    engine::RoutineHandle press;
};

// One that is touched where its TouchBox is.
class InteractableObject3D : public BaseInteractableGameobject {
    REFLECTED(BaseInteractableGameobject)
    void EnableInteract() override { SetTouchable(true); }
    void DisableInteract() override { SetTouchable(false); }

private:
    void SetTouchable(bool touchable);
};

}  // namespace park
