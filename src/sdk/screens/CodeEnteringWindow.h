/*
 * Declares the window's parts and the two events by which it reports to its owner: a valid code
 * was submitted, or another one is wanted. It sends nothing itself; the owner answers by calling
 * the Start and Finish methods around its request.
 */
#pragma once

#include "sdk/kit/ButtonView.h"
#include "sdk/kit/ButtonWithCooldown.h"
#include "sdk/kit/CodeInputField.h"
#include "sdk/kit/Window.h"

namespace sdk {

// Asks for the code that has come by e-mail.
class CodeEnteringWindow : public Window {
    REFLECTED(Window)
    engine::Ref<CodeInputField> _codeInputField;
    engine::Ref<engine::Label> _emailTextField;
    engine::Ref<ButtonView> _submitCodeButton;
    engine::Ref<ButtonWithCooldown> _resendCodeButton;

    engine::Event<std::uint32_t> SubmitCodeButtonClickEvent;
    engine::Event<>& ResendCodeButtonClickEvent() { return _resendCodeButton->OnClick; }

    void UpdateEmail(const std::string& email) { _emailTextField->SetText(email); }
    void SetCodeResendCooldown(unsigned seconds) { _resendCodeButton->SetCooldown(seconds); }
    void StartCodeResendLoading();
    void FinishCodeResendLoading();
    void StartCodeSubmitLoading();
    void FinishCodeSubmitLoading();

    void Open() override;
    void WhenCreated() override;

private:
    void Submit();
    void SetLoading(bool isLoading);
    void UpdateSubmitButton();

    // True during a submit as well as a resend, so that neither allows a code to be submitted.
    bool _isLoading = false;
};

}  // namespace sdk
