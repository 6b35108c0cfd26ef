/*
 * Takes an address, lets it through only when valid, and shows why one is needed after a service
 * turned out not to be linked. Clicking the button and pressing Enter both end in Submit, which
 * raises the event for the owner. The owner then brackets its request with StartEmailSubmitLoading
 * and FinishEmailSubmitLoading.
 */
#include "sdk/screens/LoginWithEmailWindow.h"

#include "engine/base/Format.h"
#include "sdk/kit/LocalizationManager.h"

namespace sdk {

FIELDS(LoginWithEmailWindow, FIELD_AS(_emailInputField, "email"),
       FIELD_AS(_submitEmailButton, "submit"), FIELD_AS(_linkTokenErrorTextElement, "notLinked"),
       FIELD_AS(_authView, "services"))

void LoginWithEmailWindow::WhenCreated() {
    _submitEmailButton->ButtonSelf().clicked.Add(this, &LoginWithEmailWindow::Submit);
    _emailInputField->Object().Need<engine::TextField>().entered.Add(this,
                                                                     &LoginWithEmailWindow::Submit);
    _emailInputField->ValueChangedEvent.Add(this, &LoginWithEmailWindow::OnInputValueChanged);
}

void LoginWithEmailWindow::Open() {
    Window::Open();
    // Clears what was typed the last time, so an address to be shown in advance must be set after
    // Open.
    _emailInputField->SetText("");
    OnInputValueChanged();
    _emailInputField->Object().Need<engine::TextField>().SetFocused(true);
}

void LoginWithEmailWindow::Submit() {
    // Checked again here because Enter doesn't depend on the button being enabled.
    if (_emailInputField->IsTextValid()) {
        SubmitEmailButtonClickEvent(_emailInputField->GetText());
    }
}

void LoginWithEmailWindow::OnInputValueChanged() {
    _submitEmailButton->EnableButton(_emailInputField->IsTextValid());
}

void LoginWithEmailWindow::UpdateLinkTokenErrorStatus(
    const std::optional<AuthLinkToken>& linkToken) {
    _linkTokenErrorTextElement->Object().SetActive(linkToken.has_value());
    if (linkToken) {
        // The service type completes the key: one that prints as "X" looks up
        // "LoginWithEmail.NotLinked.X".
        _linkTokenErrorTextElement->SetText(LocalizationManager::Instance().GetText(
            engine::Format("LoginWithEmail.NotLinked.{0}", linkToken->serviceType)));
    }
}

void LoginWithEmailWindow::StartEmailSubmitLoading() {
    EnableButtons(false);
    _submitEmailButton->StartLoading();
}

void LoginWithEmailWindow::FinishEmailSubmitLoading() {
    EnableButtons(true);
    _submitEmailButton->FinishLoading();
}

void LoginWithEmailWindow::EnableButtons(bool enabled) {
    _emailInputField->SetInteractable(enabled);
    // Enabling isn't unconditional: after loading, the button comes back only if the address is
    // still valid.
    _submitEmailButton->EnableButton(enabled && _emailInputField->IsTextValid());
}

}  // namespace sdk
