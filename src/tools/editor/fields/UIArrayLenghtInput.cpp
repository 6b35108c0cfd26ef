#include "tools/editor/fields/UIArrayLenghtInput.h"

#include "engine/base/Text.h"
#include "engine/scene/SceneObject.h"
#include "tools/editor/fields/ReadableName.h"

namespace tools {

FIELDS(UIArrayLenghtInput, label, input)
METHODS(UIArrayLenghtInput, OnEndEdit)

void UIArrayLenghtInput::Init(const std::string& name, const EditedValue& list) {
    array = list;
    label->SetText(ReadableName(name));
    Object().SetName(name);
    input->beginsAnew = true;
    UpdateText();
}

void UIArrayLenghtInput::UpdateText() {
    input->SetText(std::to_string(array.Type().count(array.Get())));
}

void UIArrayLenghtInput::OnEndEdit(std::string text) {
    void* items = array.Get();
    const auto count = engine::ParseNumber<unsigned>(text);
    if (!items || !count || *count == array.Type().count(items)) {
        return;
    }
    array.Type().resize(items, *count);
    UpdateText();
    if (onResize) {
        onResize();
    }
}

}  // namespace tools
