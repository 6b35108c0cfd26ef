#pragma once

#include <functional>
#include <string>

#include "engine/canvas/Label.h"
#include "engine/canvas/TextField.h"
#include "engine/scene/Component.h"
#include "tools/editor/fields/EditedValue.h"

namespace tools {

// A row of the inspector: how many items a list has. Another number adds new ones at its end, or
// drops the last ones.
class UIArrayLenghtInput : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::Label> label;
    engine::Ref<engine::TextField> input;
    std::function<void()> onResize;

    void Init(const std::string& name, const EditedValue& list);

    void OnEndEdit(std::string text);

private:
    void UpdateText();

    EditedValue array;
};

}  // namespace tools
