/*
 * Turns typing, Enter and clicks into one submit event, and locks the window while a request runs.
 * Submit and UpdateSubmitButton use the same condition: nothing is loading and the code is valid.
 * Each Start method must be followed by its Finish method, since both kinds of loading share
 * _isLoading and the input stays locked until it is cleared.
 */
#include "sdk/screens/CodeEnteringWindow.h"

namespace sdk {

FIELDS(CodeEnteringWindow, FIELD_AS(_codeInputField, "code"), FIELD_AS(_emailTextField, "email"),
       FIELD_AS(_submitCodeButton, "submit"), FIELD_AS(_resendCodeButton, "resend"))

void CodeEnteringWindow::WhenCreated() {
    _submitCodeButton->ButtonSelf().clicked.Add(this, &CodeEnteringWindow::Submit);
    _codeInputField->Field().entered.Add(this, &CodeEnteringWindow::Submit);
    _codeInputField->ValueChangedEvent.Add(this, &CodeEnteringWindow::UpdateSubmitButton);
}

void CodeEnteringWindow::Open() {
    Window::Open();
    _codeInputField->ClearCode();
    _codeInputField->Field().SetFocused(true);
}

void CodeEnteringWindow::Submit() {
    // Enter in the field comes here without passing through the button, so a disabled button alone
    // wouldn't stop it.
    if (!_isLoading && _codeInputField->IsCodeValid()) {
        SubmitCodeButtonClickEvent(_codeInputField->GetCode());
    }
}

void CodeEnteringWindow::UpdateSubmitButton() {
    _submitCodeButton->EnableButton(!_isLoading && _codeInputField->IsCodeValid());
}

void CodeEnteringWindow::SetLoading(bool isLoading) {
    _isLoading = isLoading;
    _codeInputField->SetInteractable(!isLoading);
    UpdateSubmitButton();
}

void CodeEnteringWindow::StartCodeResendLoading() {
    SetLoading(true);
    _resendCodeButton->ShowLoader();
}

void CodeEnteringWindow::FinishCodeResendLoading() {
    SetLoading(false);
    _resendCodeButton->HideLoader();
}

void CodeEnteringWindow::StartCodeSubmitLoading() {
    SetLoading(true);
    _submitCodeButton->StartLoading();
}

void CodeEnteringWindow::FinishCodeSubmitLoading() {
    SetLoading(false);
    _submitCodeButton->FinishLoading();
    // The field was not interactable during loading, so focus is given back only after
    // SetLoading(false).
    _codeInputField->Field().SetFocused(true);
}

}  // namespace sdk
