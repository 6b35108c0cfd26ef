#pragma once

#include "engine/base/Event.h"
#include "engine/scene/Component.h"

namespace sdk {

enum class InputFieldType { None, Email, Code };

// Watches the on-screen keyboard while windows of the SDK are open.
class InputManager : public engine::Component {
    REFLECTED(engine::Component)
    engine::Event<> KeyboardVisibilityChangedEvent;
    bool IsKeyboardVisible = false;
    InputFieldType ActiveInputType = InputFieldType::None;  // of the field that was shown last

    static InputManager& Instance();
    static bool HasInstance() { return instance != nullptr; }

    void EachStep() override;

private:
    static inline engine::Ref<InputManager> instance;
};

}  // namespace sdk
