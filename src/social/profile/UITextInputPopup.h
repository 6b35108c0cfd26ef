#pragma once

#include "core/localization/Language.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "engine/canvas/TextField.h"
#include "ui/windows/UIPopupWindow.h"

namespace social {

// What a player is asked to write.
struct UserInputPopupParameters {
    std::string Text;          // the question, in his language
    int CharacterLimit = 0;    // 0: none
    std::string InitialValue;  // what stands there already
};

// Asks for a short text that others may read: an empty one isn't taken, nor one with a bad word.
// The text is the CustomData of the answer.
class UITextInputPopup : public ui::UIPopupWindow {
    REFLECTED(ui::UIPopupWindow)

    engine::Ref<engine::Label> textElement;
    engine::Ref<engine::TextField> inputField;
    engine::Ref<engine::Image> buttonImage;  // of the button that is pressed when it is done
    core::KeySheetPair emptyNameKey;         // hints; an unset one isn't shown
    core::KeySheetPair badWordKey;

    using UIPopupWindow::OpenPopup;
    void OpenPopup(core::PopupCallback callback, const UserInputPopupParameters& parameters);
    virtual void OnSubmitButtonClick();
    bool IsInputValid() const { return !inputField->Text().empty(); }

protected:
    void CreateWindow() override;

private:
    bool CheckName();
    void UpdateSubmitButtonSprite(std::string text);
};

// The smallest of them: a question and a field.
class UIUserNameInputPopup : public UITextInputPopup {
    REFLECTED(UITextInputPopup)
    static constexpr const char* File = "UserNameInput";
};

}  // namespace social
