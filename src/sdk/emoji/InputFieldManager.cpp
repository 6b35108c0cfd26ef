/*
 * Shows emoji in a text field by putting a TextManager on the field's label and feeding it each
 * change. Until SetData brings the service the label is left alone, though listeners already hear
 * of changes.
 */
#include "sdk/emoji/InputFieldManager.h"

namespace sdk {

FIELDS(InputFieldManager, FIELD_AS(_emojiPlace, "place"), FIELD_AS(_error, "error"))

void InputFieldManager::WhenCreated() {
    Field().isDraft = true;
    Field().changed.Add(this, &InputFieldManager::OnValueChanged);
}

void InputFieldManager::SetData(EmojiService& emojiService) {
    _emojiService = &emojiService;
    auto& text = Label().Object().GetOrAdd<TextManager>();
    text._emojiPlace = _emojiPlace;
    // Must come before SetText, which reads it to keep the caret's units.
    text._isBeingWritten = true;
    text.SetText(emojiService, Text());
}

void InputFieldManager::OnValueChanged(std::string text) {
    if (_emojiService) {
        Label().Object().Need<TextManager>().SetText(*_emojiService, text);
    }
    onValueChangedEvent(text);
}

void InputFieldManager::EachStep() {
    if (_isFocused != Field().IsFocused()) {
        _isFocused = Field().IsFocused();
        onFocusChangedEvent(_isFocused);
    }
}

}  // namespace sdk
