#include "park/touch/BaseInteractableGameobject.h"

#include <algorithm>

#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "park/touch/TouchBox.h"

namespace park {

using engine::Input;
using engine::Pointer;
using engine::Time;

FIELDS(BaseInteractableGameobject, maxClickDuration, maxPressDuration, handlePressEvent)
FIELDS(InteractableObject3D)

bool BaseInteractableGameobject::IsMultiTouch() {
    return std::ranges::count_if(Input::Fingers(), &Pointer::IsDown) > 1;
}

void BaseInteractableGameobject::WhenPressed(const Pointer&) {
    if (IsMultiTouch()) {
        lastPointerDownTime = Never;
        return;
    }
    lastPointerDownTime = Time::Now();
    if (handlePressEvent) {
        press.Stop();
        press = Press().Start();
    }
}

engine::Routine BaseInteractableGameobject::Press() {
    float duration = 0;
    while (duration < maxPressDuration) {
        co_await engine::NextStep();
        duration = static_cast<float>(Time::Now() - lastPointerDownTime);
        if (!IsMultiTouch()) {
            OnPress(Input::Main(), duration);
        }
    }
    OnBreakPress(Input::Main());
}

void BaseInteractableGameobject::WhenReleased(const Pointer& pointer) {
    press.Stop();
    if (handlePressEvent) {
        OnBreakPress(pointer);
    }
}

void BaseInteractableGameobject::WhenClicked(const Pointer& pointer) {
    // Of two fingers that let go, one does so first.
    bool isAlone = Input::Fingers().size() <= 1;
    if (isAlone && Time::Now() - lastPointerDownTime < maxClickDuration) {
        OnClick(pointer);
    }
}

void InteractableObject3D::SetTouchable(bool touchable) {
    if (auto* box = Object().Get<TouchBox>()) {
        box->SetEnabled(touchable);
    }
}

}  // namespace park
