#include "tools/editor/fields/UIFieldWrapperInput.h"

#include <algorithm>

#include "engine/base/Text.h"
#include "engine/scene/SceneObject.h"
#include "tools/editor/fields/ReadableName.h"

namespace tools {

FIELDS(UIFieldWrapperInput, label, input, flag, choice)
METHODS(UIFieldWrapperInput, OnEndEdit, BoolTrigger)

using FieldType = FieldWrapper::FieldType;

static engine::TextKind KindOfText(FieldType type) {
    switch (type) {
        case FieldType::Int:
            return engine::TextKind::Whole;
        case FieldType::Float:
            return engine::TextKind::Decimal;
        default:
            return engine::TextKind::Free;
    }
}

static bool IsNamed(const EditedValue& value) {
    return value.Type().kind == engine::Type::Kind::Enum;
}

void UIFieldWrapperInput::Init(const std::string& name, const EditedValue& edited) {
    value = edited;
    field.fieldName = name;
    field.fieldType = FieldWrapper::GetFieldType(value.Type());
    FillValue();
    label->SetText(ReadableName(name));
    Object().SetName(name);
    const bool isFlag = field.fieldType == FieldType::Bool;
    input->Object().SetActive(!isFlag && !IsNamed(value));
    flag->Object().SetActive(isFlag);
    choice->Object().Parent()->SetActive(IsNamed(value));
    input->kind = KindOfText(field.fieldType);
    input->beginsAnew = true;
    UpdateText();
}

void UIFieldWrapperInput::FillValue() {
    if (const void* now = value.Get()) {
        field.fieldValue.SetValue(field.fieldType, value.Type(), now);
    }
}

void UIFieldWrapperInput::SetValue() {
    if (void* now = value.Get()) {
        field.fieldValue.GetValue(field.fieldType, value.Type(), now);
    }
}

void UIFieldWrapperInput::UpdateText() {
    flag->SetOn(field.fieldValue.boolValue);
    choice->SetText(ReadableName(value.Type().NameOf(field.fieldValue.intValue)));
    input->SetText(engine::FormatList("{0}", {field.Value()}));
}

void UIFieldWrapperInput::OnEndEdit(std::string text) {
    field.fieldValue.stringValue = text;
    field.fieldValue.intValue = engine::ParseNumber<int>(text).value_or(0);
    field.fieldValue.floatValue = engine::ParseNumber<float>(text).value_or(0);
    SetValue();
}

void UIFieldWrapperInput::BoolTrigger() {
    FillValue();
    field.fieldValue.boolValue = !field.fieldValue.boolValue;
    if (const engine::EnumNames& names = value.Type().Names(); !names.empty()) {
        auto now = std::ranges::find(names, field.fieldValue.intValue,
                                     &engine::EnumNames::value_type::second);
        const bool isLast = now == names.end() || now + 1 == names.end();
        field.fieldValue.intValue = static_cast<int>((isLast ? names.begin() : now + 1)->second);
    }
    SetValue();
    UpdateText();
}

}  // namespace tools
