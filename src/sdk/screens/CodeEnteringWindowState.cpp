/*
 * Submits the code, asks for another one, and decides which screen follows. Submitting and
 * resending both run as the base class's single asynchronous operation, so each is ignored while
 * the other is under way. A good answer is not yet a sign-in: it goes to SwitchAccountOperation,
 * whose promises lead to success, rejection or failure. The saved code request is removed when the
 * switch is approved or the code is given up, and stays in storage after other errors.
 */
#include "sdk/screens/CodeEnteringWindowState.h"

#include "sdk/overlay/SwitchAccountOperation.h"
#include "sdk/screens/LoginWithEmailWindowState.h"
#include "sdk/screens/SuccessfulConnectionWindowState.h"

namespace sdk {

void CodeEnteringWindowState::OnWindowOpen() {
    HideEmail();
    Listen(_window->SubmitCodeButtonClickEvent, &CodeEnteringWindowState::OnSubmitCode);
    Listen(_window->ResendCodeButtonClickEvent(), &CodeEnteringWindowState::OnResendCode);
    _window->UpdateEmail(_authCodeRequest.email);
    _window->SetCodeResendCooldown(GetCodeResendCooldown());
}

unsigned CodeEnteringWindowState::GetCodeResendCooldown() const {
    // A resendTime of 0 counts as not given: 0 yields 60 seconds, while 30 stays 30.
    return _authCodeRequest.resendTime ? _authCodeRequest.resendTime : DEFAULT_RESEND_CODE_COOLDOWN;
}

// --- the code

void CodeEnteringWindowState::OnSubmitCode(std::uint32_t code) {
    if (IsAsyncOperationInProgress()) {
        return;
    }
    _window->StartCodeSubmitLoading();
    // The lambda keeps its own reference to the window, so the loader can be taken off without
    // going through this state.
    StartAsyncOperation([window = _window] { window->FinishCodeSubmitLoading(); });
    const auto request = Service().Server().SubmitCode(_authCodeRequest.requestId, code,
                                                       Controller().IsTwoStepRegistrationEnabled());
    Controller()
        .CreateServerRequestController(request, "submitCode", "")
        .ResultPromise.Done(WhileOpen(&CodeEnteringWindowState::OnSubmitCodeCompleted));
    Analytics().OnConnectWindowAction("submitCode");
}

void CodeEnteringWindowState::OnSubmitCodeCompleted(
    const ServerResponse<UserResponseData>& answer) {
    if (answer.IsError()) {
        StopCurrentAsyncOperation();
        // With any other error the player stays here and may type the code again; an expired one
        // can't succeed, so it is dropped.
        if (answer.IsCodeExpiredError()) {
            GiveUpCode();
        }
        Analytics().OnSignInCompleted("email", false);
        return;
    }
    const SwitchAccountOperation operation(Controller(), answer.data);
    // The submit loader is still on at this point, because the success path hasn't stopped the
    // operation. It ends with LoadingPromise.
    operation.LoadingPromise.Done(InAnyCase(&CodeEnteringWindowState::StopCurrentAsyncOperation));
    operation.ApprovePromise.Done(InAnyCase(&CodeEnteringWindowState::OnSwitchApproved));
    operation.RejectPromise.Done(InAnyCase(&CodeEnteringWindowState::OnSwitchRejected));
    operation.ErrorPromise.Done(InAnyCase(&CodeEnteringWindowState::OnSwitchFailed));
}

void CodeEnteringWindowState::OnSwitchApproved() {
    TransitionToSuccessWindow();
    Service().LocalStorage().RemoveCodeRequest();
    Analytics().OnSignInCompleted("email", true);
}

void CodeEnteringWindowState::OnSwitchRejected() {
    ReturnToCurrentState();
    // A rejected switch is reported as a failed sign-in too, once this screen has been returned
    // to.
    OnSwitchFailed();
}

void CodeEnteringWindowState::OnSwitchFailed() {
    Analytics().OnSignInCompleted("email", false);
}

void CodeEnteringWindowState::TransitionToSuccessWindow() {
    GoTo<SuccessfulConnectionWindowState>();
}

// --- another code

void CodeEnteringWindowState::OnResendCode() {
    if (IsAsyncOperationInProgress()) {
        return;
    }
    _window->StartCodeResendLoading();
    StartAsyncOperation([window = _window] { window->FinishCodeResendLoading(); });
    Controller()
        .CreateServerRequestController(Service().Server().ResendCode(_authCodeRequest.requestId),
                                       "resendCode", "")
        .ResultPromise.Done(WhileOpen(&CodeEnteringWindowState::OnResendCodeCompleted));
}

void CodeEnteringWindowState::OnResendCodeCompleted(const ServerResponse<engine::Json>& answer) {
    StopCurrentAsyncOperation();
    // Being too early means that an earlier code still counts, so the cooldown starts over just as
    // after a successful resend. Other errors, apart from expiry, leave the button without a new
    // cooldown.
    if (!answer.IsError() || answer.IsTooEarlyResendError()) {
        _window->SetCodeResendCooldown(GetCodeResendCooldown());
    } else if (answer.IsCodeExpiredError()) {
        GiveUpCode();
    }
}

// --- back

void CodeEnteringWindowState::OnBackButtonClick() {
    if (!IsAsyncOperationInProgress()) {
        GiveUpCode();
    }
}

// Goes through the virtual transition, so a derived state picks its own previous screen while the
// saved request is removed all the same.
void CodeEnteringWindowState::GiveUpCode() {
    TranistionToPreviousWindowState();
    Service().LocalStorage().RemoveCodeRequest();
}

void CodeEnteringWindowState::TranistionToPreviousWindowState() {
    // Address and link token go back with the player, so a second attempt starts filled in and
    // still links the service.
    GoTo<LoginWithEmailWindowState>(_authCodeRequest.email, _authCodeRequest.linkToken);
}

}  // namespace sdk
