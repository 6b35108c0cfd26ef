#include "sdk/emoji/EmojiPicker.h"

#include "engine/canvas/Button.h"
#include "engine/scene/World.h"

namespace sdk {

using engine::SceneObject;

FIELDS(EmojiPicker, FIELD_AS(_button, "button"), FIELD_AS(_sheet, "sheet"),
       FIELD_AS(_emoji, "emoji"))
METHODS(EmojiPicker, Toggle, Close)

void EmojiPicker::WhenStarted() {
    Writer().onFocusChangedEvent.Add(this, &EmojiPicker::OnFocusChanged);
}

void EmojiPicker::Toggle() {
    if (_emoji->Parent()->Children().size() == 1) {
        MakeButtons();
    }
    _sheet->SetActive(!_sheet->IsOn());
}

// The back key belongs to the field while somebody writes there.
void EmojiPicker::OnFocusChanged(bool isFocused) {
    if (!isFocused) {
        Close();
    }
}

// The field stays the one in which is written, so the next letters follow the emoji.
void EmojiPicker::MakeButtons() {
    InputFieldManager& writer = Writer();
    for (const std::string& letters : writer.Emoji().InOrder()) {
        SceneObject& button = engine::World::Current().Clone(*_emoji, _emoji->Parent());
        button.SetName(letters);
        button.SetActive(true);
        button.Find<TextManager>()->SetText(writer.Emoji(), letters);
        button.Need<engine::Button>().clicked.Add(
            this, [this, letters] { Writer().Field().WhenTyped(letters); });
    }
}

}  // namespace sdk
