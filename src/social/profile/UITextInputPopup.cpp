#include "social/profile/UITextInputPopup.h"

#include "assets/text/BadWordController.h"
#include "engine/text/Font.h"
#include "game/GameController.h"
#include "ui/windows/UIHintPopup.h"

namespace social {

FIELDS(UITextInputPopup, textElement, inputField, buttonImage, emptyNameKey, badWordKey)
METHODS(UITextInputPopup, OnSubmitButtonClick)
FIELDS(UIUserNameInputPopup)

void UITextInputPopup::CreateWindow() {
    UIPopupWindow::CreateWindow();
    inputField->changed.Add(this, &UITextInputPopup::UpdateSubmitButtonSprite);
    inputField->entered.Add(this, &UITextInputPopup::OnSubmitButtonClick);
    inputField->beginsAnew = true;
    inputField->isDraft = true;
    // Texts could take them for marks of their own; and what no font has would be a box.
    inputField->accepts = [](char32_t letter) {
        return letter != U'<' && letter != U'>' && engine::Font::Find("").Has(letter);
    };
}

void UITextInputPopup::OpenPopup(core::PopupCallback callback,
                                 const UserInputPopupParameters& parameters) {
    game::GameController::InitBadFordFilter();
    textElement->SetText(parameters.Text);
    UIPopupWindow::OpenPopup(std::move(callback));
    inputField->limit = parameters.CharacterLimit;
    inputField->SetText(parameters.InitialValue);
    UpdateSubmitButtonSprite({});
}

void UITextInputPopup::OnSubmitButtonClick() {
    if (CheckName()) {
        UIPopupWindow::CloseWindow({core::PopupCallbackType::Accepted, inputField->Text()});
    }
}

static void Hint(const core::KeySheetPair& text) {
    if (!text.key.empty()) {
        ui::UIHintPopup::Say(text.ToString());
    }
}

bool UITextInputPopup::CheckName() {
    if (!IsInputValid()) {
        Hint(emptyNameKey);
        return false;
    }
    if (assets::BadWordController::HasBadWord(inputField->Text())) {
        Hint(badWordKey);
        inputField->SetText("");
        return false;
    }
    return true;
}

void UITextInputPopup::UpdateSubmitButtonSprite(std::string) {
    buttonImage->colour =
        IsInputValid() ? engine::Colour(1, 1, 1) : engine::Colour(0.7f, 0.7f, 0.7f);
}

}  // namespace social
