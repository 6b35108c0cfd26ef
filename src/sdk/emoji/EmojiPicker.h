#pragma once

#include "engine/input/Input.h"
#include "sdk/emoji/InputFieldManager.h"

namespace sdk {

// A button inside of a field, for who has no emoji on the keyboard. It opens a sheet with all that
// have a picture, and each press writes one: see the part EmojiPicker.
class EmojiPicker : public engine::Component {
    REFLECTED(engine::Component)
    engine::Ref<engine::SceneObject> _button;  // goes where there is an on-screen keyboard
    engine::Ref<engine::SceneObject> _sheet;
    engine::Ref<engine::SceneObject> _emoji;  // a button with a text, copied for each of them

    void Toggle();
    void Close() { _sheet->SetActive(false); }

    void WhenStarted() override;
    void WhenEnabled() override { Close(); }
    void EachStep() override { _button->SetActive(!engine::Input::HasScreenKeyboard()); }

private:
    void OnFocusChanged(bool isFocused);
    void MakeButtons();
    InputFieldManager& Writer() const {
        return *engine::Ref(Object().FindAbove<InputFieldManager>());
    }
};

}  // namespace sdk
