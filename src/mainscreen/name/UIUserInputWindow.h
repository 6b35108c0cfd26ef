#pragma once

#include "mainscreen/name/UITextInputPopup.h"

namespace mainscreen {

// Who the player is.
// Awaits AvatarContainer: avatarContainer, the pictures to choose from. They are added as this
// opens, and again after a login to Facebook; the chosen one is kept as the input "aid", whatever
// the field holds, and with SaveUser() of RefferalsManager.
class UIUserInputWindow : public UITextInputPopup {
    REFLECTED(UITextInputPopup)
    static constexpr const char* File = "UserInput";

    int characterLimit = 0;  // of the popup for the name alone

    void OpenUserNameInputPopup();
    void TryCloseWindowByEscapeButton() override;

private:
    void OnInputSubmitUserName(const core::PopupCallbackParameters& answer);
};

}  // namespace mainscreen
