/*
 * Requests a code for an address and moves on to the screen where it is entered. The address goes
 * to the server in lower case, with the link token if a service is waiting to be linked. The
 * answer is combined with both into an AuthCodeRequest, which is saved and handed to the next
 * state. Whether services appear here, and where back leads, depends on
 * ShouldLoginScreenBeSplitted.
 */
#include "sdk/screens/LoginWithEmailWindowState.h"

#include "engine/base/Text.h"
#include "sdk/screens/AccountSelectionWindowState.h"
#include "sdk/screens/CodeEnteringWindowState.h"
#include "sdk/screens/EmailOrFacebookWindowState.h"

namespace sdk {

void LoginWithEmailWindowState::OnWindowOpen() {
    HideEmail();
    Listen(_window->SubmitEmailButtonClickEvent, &LoginWithEmailWindowState::OnSubmitEmail);
    // The window was emptied when it opened, so the address is filled in only now, if there is
    // one.
    if (!_initialEmail.empty()) {
        _window->UpdateEmail(_initialEmail);
    }
    _window->UpdateLinkTokenErrorStatus(_linkToken);
    if (IsSocialLoginAvailable()) {
        EnableServices();
    } else {
        _window->GetAuthView().UpdateVisibility(false);
    }
}

bool LoginWithEmailWindowState::IsSocialLoginAvailable() const {
    // When the login is split, the services have their own screen in EmailOrFacebookWindowState.
    return !Controller().ShouldLoginScreenBeSplitted();
}

// --- the code

void LoginWithEmailWindowState::OnSubmitEmail(std::string email) {
    if (IsAsyncOperationInProgress()) {
        return;
    }
    _window->StartEmailSubmitLoading();
    StartAsyncOperation([window = _window] { window->FinishEmailSubmitLoading(); });
    // Kept as a member because the answer handler needs the very address that was sent, whatever
    // the field holds by then.
    _submittedEmail = engine::Lower(email);
    const auto request = Service().Server().Auth(
        _submittedEmail, _linkToken ? _linkToken->value : "", Controller().PreOpenningToken());
    Controller()
        .CreateServerRequestController(request, "auth", "email")
        .ResultPromise.Done(WhileOpen(&LoginWithEmailWindowState::OnSubmitEmailCompleted));
    Analytics().OnConnectWindowAction("submitEmail");
}

void LoginWithEmailWindowState::OnSubmitEmailCompleted(
    const ServerResponse<AuthResponseData>& answer) {
    // Comes before the error check, so that after a failure the form can be used again.
    StopCurrentAsyncOperation();
    if (answer.IsError()) {
        return;
    }
    const AuthCodeRequest request{_submittedEmail, answer.data.requestId, _linkToken,
                                  answer.data.resendTime};
    Service().LocalStorage().SaveCodeRequest(request.ToSavedCodeRequest());
    TransitionToCodeEnteringState(request);
}

void LoginWithEmailWindowState::TransitionToCodeEnteringState(const AuthCodeRequest& request) {
    GoTo<CodeEnteringWindowState>(request);
}

void LoginWithEmailWindowState::ServiceNotLinked(const AuthLinkToken& linkToken) {
    // The player stays on this screen; the next submitted address carries the token.
    _linkToken = linkToken;
    _window->UpdateLinkTokenErrorStatus(_linkToken);
}

// --- back

bool LoginWithEmailWindowState::IsBackButtonVisible() const {
    return Controller().ShouldLoginScreenBeSplitted() ||
           Controller().IsAccountSelectionScreenAvailable();
}

void LoginWithEmailWindowState::OnBackButtonClick() {
    if (IsAsyncOperationInProgress()) {
        return;
    }
    // Going back abandons the link, so the service that supplied the token is signed out if its
    // controller is found.
    if (_linkToken) {
        if (auto* service = Controller().GetLoginServiceControllerByType(_linkToken->serviceType)) {
            service->SignOut();
        }
    }
    if (Controller().ShouldLoginScreenBeSplitted()) {
        GoTo<EmailOrFacebookWindowState>();
    } else {
        GoTo<AccountSelectionWindowState>();
    }
}

}  // namespace sdk
