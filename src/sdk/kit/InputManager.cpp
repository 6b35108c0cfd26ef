#include "sdk/kit/InputManager.h"

#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"
#include "sdk/requests/KorvaneIdComponent.h"

namespace sdk {

FIELDS(InputManager)

InputManager& InputManager::Instance() {
    if (!instance) {
        instance = &KorvaneIdComponent::Instance().Object().Add<InputManager>();
    }
    return *instance;
}

void InputManager::EachStep() {
    const bool isVisible = engine::Input::KeyboardHeight() > 0;
    if (isVisible != IsKeyboardVisible) {
        IsKeyboardVisible = isVisible;
        KeyboardVisibilityChangedEvent();
    }
}

}  // namespace sdk
