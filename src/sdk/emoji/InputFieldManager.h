#pragma once

#include <string>

#include "engine/canvas/TextField.h"
#include "engine/scene/SceneObject.h"
#include "sdk/emoji/TextManager.h"

namespace sdk {

// Beside a text field in which people write as they like: emoji are seen while they are written,
// and what stands there stays until it is cleared.
//
//     message: TextField
//       + InputFieldManager place form
class InputFieldManager : public engine::Component {
    REFLECTED(engine::Component)
    std::string _emojiPlace;                  // see TextManager
    engine::Ref<engine::SceneObject> _error;  // says what is wrong with the text; may be missing

    engine::Event<std::string> onValueChangedEvent;
    engine::Event<bool> onFocusChangedEvent;

    void SetData(EmojiService& emojiService);
    EmojiService& Emoji() const { return *_emojiService; }
    const std::string& Text() const { return Field().Text(); }
    void Clear() { Field().SetText(""); }

    void ShowError(bool isShown) { _error->SetActive(isShown); }
    bool HasError() const { return _error->IsOn(); }

    void WhenCreated() override;
    void EachStep() override;

    engine::TextField& Field() const { return Object().Need<engine::TextField>(); }
    engine::Label& Label() const { return *Object().FindByName("label")->Get<engine::Label>(); }

private:
    void OnValueChanged(std::string text);

    engine::Ref<EmojiService> _emojiService;
    bool _isFocused = false;
};

}  // namespace sdk
