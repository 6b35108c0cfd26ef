#pragma once

#include <string>

#include "engine/canvas/Label.h"
#include "engine/canvas/TextField.h"
#include "engine/canvas/Toggle.h"
#include "engine/scene/Component.h"
#include "tools/editor/fields/EditedValue.h"
#include "tools/editor/fields/FieldWrapper.h"

namespace tools {

// A row of the inspector: the name of a simple value, and the value itself. What is written there
// is in the record at once.
class UIFieldWrapperInput : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::Label> label;
    engine::Ref<engine::TextField> input;
    // In place of the input:
    engine::Ref<engine::Toggle> flag;   // for yes or no
    engine::Ref<engine::Label> choice;  // on a button, for one of several names

    void Init(const std::string& name, const EditedValue& edited);

    void OnEndEdit(std::string text);
    void BoolTrigger();  // a flag changes, an enumeration goes on to its next name

private:
    void FillValue();
    void SetValue();
    void UpdateText();

    FieldWrapper field;
    EditedValue value;
};

}  // namespace tools
