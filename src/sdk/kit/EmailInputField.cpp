#include "sdk/kit/EmailInputField.h"

#include "engine/base/Regex.h"
#include "sdk/kit/InputManager.h"

namespace sdk {

FIELDS(EmailInputField)

bool EmailInputField::IsAddress(const std::string& text) {
    static const engine::Regex valid("^[a-zA-Z0-9._%+-]+@[a-zA-Z0-9.-]+\\.[a-zA-Z]{2,}$");
    return valid.IsIn(text);
}

void EmailInputField::WhenEnabled() {
    InputManager::Instance().ActiveInputType = InputFieldType::Email;
    InputFieldAnimation::WhenEnabled();
}

void EmailInputField::UpdateAnimators() {
    InputFieldAnimation::UpdateAnimators();
    const bool isOver = !GetText().empty() && !Field().IsFocused();
    SetBool("Valid", isOver && IsTextValid());
    SetBool("Invalid", isOver && !IsTextValid());
}

}  // namespace sdk
