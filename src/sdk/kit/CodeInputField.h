#pragma once

#include <cstdint>

#include "engine/canvas/Label.h"
#include "engine/canvas/TextField.h"
#include "engine/scene/SceneObject.h"

namespace sdk {

// For a code of six digits: a text field whose letters lie in a cell each.
class CodeInputField : public engine::Component {
    REFLECTED(engine::Component)
    engine::Refs<engine::Label> _numbers;
    engine::Refs<engine::SceneObject> _placeholders;  // one in each cell: here comes the next

    engine::Event<> ValueChangedEvent;

    void ClearCode();
    std::uint32_t GetCode() const;  // only of a valid one
    bool IsCodeValid() const;
    void SetInteractable(bool interactable) { Field().interactable = interactable; }
    engine::TextField& Field() const { return Object().Need<engine::TextField>(); }

    void WhenCreated() override;
    void WhenEnabled() override;

private:
    void OnValueChanged(std::string code);
};

}  // namespace sdk
