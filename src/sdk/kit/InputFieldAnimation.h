#pragma once

#include "engine/canvas/TextField.h"
#include "engine/motion/Animator.h"
#include "engine/scene/SceneObject.h"

namespace sdk {

// Beside a text field: its animator knows whether somebody writes there, or has.
class InputFieldAnimation : public engine::Component {
    REFLECTED(engine::Component)
    engine::Event<> ValueChangedEvent;

    const std::string& GetText() const { return Field().Text(); }
    void SetText(const std::string& text) { Field().SetText(text); }
    void SetInteractable(bool interactable) { Field().interactable = interactable; }

    void WhenCreated() override;
    void WhenEnabled() override { UpdateAnimators(); }
    void EachStep() override;

protected:
    virtual void UpdateAnimators();
    engine::TextField& Field() const { return Object().Need<engine::TextField>(); }
    void SetBool(const char* parameter, bool value) const;

private:
    void OnValueChanged(std::string);

    bool _isInputFocused = false;
};

}  // namespace sdk
