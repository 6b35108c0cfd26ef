#include "sdk/kit/CodeInputField.h"

#include "engine/base/Regex.h"
#include "engine/base/Text.h"
#include "sdk/kit/InputManager.h"

namespace sdk {

FIELDS(CodeInputField, FIELD_AS(_numbers, "numbers"), FIELD_AS(_placeholders, "placeholders"))

void CodeInputField::WhenCreated() {
    Field().accepts = [](char32_t letter) { return letter >= U'0' && letter <= U'9'; };
    Field().beginsAnew = true;  // after a wrong one
    Field().isDraft = true;
    Field().changed.Add(this, &CodeInputField::OnValueChanged);
}

void CodeInputField::WhenEnabled() {
    InputManager::Instance().ActiveInputType = InputFieldType::Code;
}

void CodeInputField::ClearCode() {
    Field().SetText("");
    OnValueChanged("");
}

std::uint32_t CodeInputField::GetCode() const {
    return engine::ParseNumber<std::uint32_t>(Field().Text()).value_or(0);
}

bool CodeInputField::IsCodeValid() const {
    static const engine::Regex valid("^[0-9]{6}$");
    return valid.IsIn(Field().Text());
}

void CodeInputField::OnValueChanged(std::string code) {
    for (std::size_t i = 0; i < _numbers.size(); ++i) {
        _numbers[i]->SetText(i < code.size() ? code.substr(i, 1) : "");
        _placeholders[i]->SetActive(i == code.size());
    }
    ValueChangedEvent();
}

}  // namespace sdk
