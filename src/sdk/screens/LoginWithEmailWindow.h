#pragma once

#include "engine/canvas/Label.h"
#include "sdk/kit/AuthView.h"
#include "sdk/kit/EmailInputField.h"
#include "sdk/kit/Window.h"

namespace sdk {

// Asks for the address to which a code goes. Where there is room, the services lie below.
class LoginWithEmailWindow : public Window {
    REFLECTED(Window)
    engine::Ref<EmailInputField> _emailInputField;
    engine::Ref<ButtonView> _submitEmailButton;
    engine::Ref<engine::Label> _linkTokenErrorTextElement;  // why an address is needed all the same
    engine::Ref<AuthView> _authView;

    engine::Event<std::string> SubmitEmailButtonClickEvent;

    void UpdateEmail(const std::string& email) { _emailInputField->SetText(email); }
    void UpdateLinkTokenErrorStatus(const std::optional<AuthLinkToken>& linkToken);
    void StartEmailSubmitLoading();
    void FinishEmailSubmitLoading();
    void EnableButtons(bool enabled);
    IAuthView& GetAuthView() const { return *_authView; }

    void Open() override;
    void WhenCreated() override;

private:
    void Submit();
    void OnInputValueChanged();
};

}  // namespace sdk
