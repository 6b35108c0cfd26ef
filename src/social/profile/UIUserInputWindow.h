#pragma once

#include "social/profile/AvatarContainer.h"
#include "social/profile/UITextInputPopup.h"

namespace social {

// Who the player is: a name, and a picture beside it. The picture is kept as the input "aid".
class UIUserInputWindow : public UITextInputPopup {
    REFLECTED(UITextInputPopup)
    static constexpr const char* File = "UserInput";

    // Asks and keeps the answer. Who shows it follows UserData::OnInputsChanged.
    static void AskWhoPlays();
    // The same before others see the player for the first time, in a team or at a table. Whoever
    // doesn't want to say it isn't asked again.
    static void AskOnce();

    int characterLimit = 0;  // of the popup for the name alone
    engine::Ref<AvatarContainer> avatarContainer;

    void OpenWindow() override;
    void OnSubmitButtonClick() override;
    void OpenUserNameInputPopup();
    void TryCloseWindowByEscapeButton() override;

private:
    void OnInputSubmitUserName(const core::PopupCallbackParameters& answer);
};

}  // namespace social
