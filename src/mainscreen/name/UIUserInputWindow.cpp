#include "mainscreen/name/UIUserInputWindow.h"

#include "ui/windows/UIMainController.h"

namespace mainscreen {

FIELDS(UIUserInputWindow, characterLimit)
METHODS(UIUserInputWindow, OpenUserNameInputPopup)

// Whoever goes back keeps what he has written.
void UIUserInputWindow::TryCloseWindowByEscapeButton() {
    if (IsWindowCompletelyOpen()) {
        OnSubmitButtonClick();
    }
}

void UIUserInputWindow::OpenUserNameInputPopup() {
    ui::Window<UIUserNameInputPopup>()->OpenPopup(
        [self = engine::Ref(this)](const core::PopupCallbackParameters& answer) {
            if (self) {
                self->OnInputSubmitUserName(answer);
            }
        },
        {.Text = core::Language::Get("ProfileWindow.Name", "Common"),
         .CharacterLimit = characterLimit,
         .InitialValue = inputField->Text()});
}

void UIUserInputWindow::OnInputSubmitUserName(const core::PopupCallbackParameters& answer) {
    const auto* name = std::any_cast<std::string>(&answer.CustomData);
    if (answer.CallbackType == core::PopupCallbackType::Accepted && name) {
        inputField->SetText(*name);
    }
}

}  // namespace mainscreen
