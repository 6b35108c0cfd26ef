#include "social/profile/UIUserInputWindow.h"

#include "account/FacebookActions.h"
#include "game/GameController.h"
#include "sdk/modules/RefferalsManager.h"
#include "ui/windows/UIMainController.h"

namespace social {

using game::GameController;

FIELDS(UIUserInputWindow, characterLimit, avatarContainer)
METHODS(UIUserInputWindow, OpenUserNameInputPopup)

void UIUserInputWindow::AskWhoPlays() {
    auto* window = ui::Window<UIUserInputWindow>();
    if (!window) {
        return;
    }
    window->OpenPopup(
        [](const core::PopupCallbackParameters& answer) {
            const auto* name = std::any_cast<std::string>(&answer.CustomData);
            if (answer.CallbackType == core::PopupCallbackType::Accepted && name) {
                GameController::SetUserInput("name", *name);
                sdk::RefferalsManager::SaveUser(&sdk::User::name, *name);
            }
        },
        {.Text = core::Language::Get("ProfileWindow.Name", "Common"),
         .CharacterLimit = 15,
         .InitialValue = GameController::GetUserInput("name")});
}

// Those who are known in the friends' network have a name there.
void UIUserInputWindow::AskOnce() {
    constexpr const char* Asked = "askedForName";
    const bool isNameless = GameController::IsProgressLoaded() &&
                            GameController::GetUserInput("name").empty() &&
                            !account::FacebookActions::IsFacebookLoggedIn();
    if (isNameless && GameController::GetUserInput(Asked).empty()) {
        GameController::SetUserInput(Asked, "yes");
        AskWhoPlays();
    }
}

void UIUserInputWindow::OpenWindow() {
    avatarContainer->AddAvatars();
    UITextInputPopup::OpenWindow();
}

// The picture counts also while the name is missing.
void UIUserInputWindow::OnSubmitButtonClick() {
    const std::string avatar = std::to_string(avatarContainer->avatarId);
    GameController::SetUserInput("aid", avatar);
    sdk::RefferalsManager::SaveUser(&sdk::User::aid, avatar);
    UITextInputPopup::OnSubmitButtonClick();
}

// Whoever goes back keeps what he has written.
void UIUserInputWindow::TryCloseWindowByEscapeButton() {
    if (IsWindowCompletelyOpen()) {
        OnSubmitButtonClick();
    }
}

void UIUserInputWindow::OpenUserNameInputPopup() {
    auto* popup = ui::Window<UIUserNameInputPopup>();
    popup->OpenPopup(
        [self = engine::Ref(this)](const core::PopupCallbackParameters& answer) {
            if (self) {
                self->OnInputSubmitUserName(answer);
            }
        },
        {.Text = core::Language::Get("ProfileWindow.Name", "Common"),
         .CharacterLimit = characterLimit,
         .InitialValue = inputField->Text()});
    popup->inputField->SetFocused(true);  // not the one below it, which was touched
}

void UIUserInputWindow::OnInputSubmitUserName(const core::PopupCallbackParameters& answer) {
    const auto* name = std::any_cast<std::string>(&answer.CustomData);
    if (answer.CallbackType == core::PopupCallbackType::Accepted && name) {
        inputField->SetText(*name);
    }
}

}  // namespace social
