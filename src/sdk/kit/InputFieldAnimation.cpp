#include "sdk/kit/InputFieldAnimation.h"

namespace sdk {

FIELDS(InputFieldAnimation)

void InputFieldAnimation::WhenCreated() {
    Field().isDraft = true;  // the back key of a phone puts the keyboard away, and nothing else
    Field().changed.Add(this, &InputFieldAnimation::OnValueChanged);
}

void InputFieldAnimation::OnValueChanged(std::string) {
    UpdateAnimators();
    ValueChangedEvent();
}

void InputFieldAnimation::EachStep() {
    if (_isInputFocused != Field().IsFocused()) {
        _isInputFocused = Field().IsFocused();
        UpdateAnimators();
    }
}

void InputFieldAnimation::UpdateAnimators() {
    SetBool("Focus", !GetText().empty() || Field().IsFocused());
}

void InputFieldAnimation::SetBool(const char* parameter, bool value) const {
    Object().Need<engine::Animator>().SetBool(parameter, value);
}

}  // namespace sdk
