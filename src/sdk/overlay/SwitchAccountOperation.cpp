/*
 * Carries an answer from the server through to the change of account, at once or after asking the
 * player. When asking, it fetches the progress of the account, shows it in a screen of its own
 * and, on a yes, may have to fetch the full account first. The steps are callbacks that each hold
 * a copy of the operation, and the copies resolve the same promises, so the original needn't
 * outlive them.
 */
#include "sdk/overlay/SwitchAccountOperation.h"

#include "sdk/overlay/OverlayController.h"
#include "sdk/screens/SyncAccountWindowState.h"

namespace sdk {

SwitchAccountOperation::SwitchAccountOperation(OverlayController& overlay,
                                               const UserResponseData& answer)
    : SwitchAccountOperation(overlay, answer,
                             [](OverlayController& controller, const UserResponseData& data) {
                                 controller.SwitchAccount(data);
                             }) {}

// Only the last step differs. The base constructor may already run it, when a virtual method of
// this class couldn't be reached yet, so it is handed over as a function.
SignOutOperation::SignOutOperation(OverlayController& overlay, const UserResponseData& answer)
    : SwitchAccountOperation(overlay, answer,
                             [](OverlayController& controller, const UserResponseData& data) {
                                 controller.SignOut(data);
                             }) {}

SwitchAccountOperation::SwitchAccountOperation(OverlayController& overlay,
                                               const UserResponseData& answer,
                                               CompleteSwitch completeSwitch)
    : _overlayController(&overlay),
      _userResponseData(answer),
      _completeSwitch(std::move(completeSwitch)) {
    if (overlay.IsTwoStepRegistrationEnabled()) {
        AskForProgress();
    } else {
        // Both are over before the caller can add a Done(), so they count on a promise that calls
        // those who come late.
        LoadingPromise.Resolve();
        Complete(answer);
    }
}

void SwitchAccountOperation::Complete(const UserResponseData& user) const {
    // The switch comes first, so whoever waits for the approval finds the new account in place.
    _completeSwitch(*_overlayController, user);
    ApprovePromise.Resolve();
}

// --- the player sees first what they change to

void SwitchAccountOperation::AskForProgress() const {
    const std::string& token = _userResponseData.token;
    _overlayController->CreateCustomUserProgressRequest()
        .Send(token.empty() ? _overlayController->PreOpenningToken() : token)
        .Done([self = *this](const CustomUserProgressResponse& response) {
            self.OnProgress(response);
        });
}

void SwitchAccountOperation::OnProgress(const CustomUserProgressResponse& response) const {
    if (response.status == CustomUserProgressResponseStatus::Success) {
        LoadingPromise.Resolve();
        AskPlayer(response.progress);
        return;
    }
    // Trying again leaves LoadingPromise open, so the caller goes on waiting; only giving up
    // resolves it, and then the error.
    _overlayController->CurrentOverlay().OpenNoConnectionWindow(
        [self = *this] { self.AskForProgress(); },
        [self = *this] {
            self.LoadingPromise.Resolve();
            self.ErrorPromise.Resolve();
        });
}

// The screen that wants to know stays alive meanwhile.
void SwitchAccountOperation::AskPlayer(const CustomUserProgress& progress) const {
    const auto question = std::make_shared<SyncAccountWindowState>(
        SyncAccountData{_userResponseData.email, progress, _userResponseData.token.empty()});
    // CurrentState() has to be read before Transition(): here it is still the screen that asked,
    // afterwards it would be the question itself.
    question->ApprovePromise.Done(
        [self = *this, asks = _overlayController->CurrentState()](const bool& isApproved) {
            if (isApproved) {
                self.OnApproved();
            } else {
                self.RejectPromise.Resolve();
            }
        });
    _overlayController->Transition(question);
}

void SwitchAccountOperation::OnApproved() const {
    if (!_userResponseData.token.empty()) {
        Complete(_userResponseData);
        return;
    }
    const auto request =
        _overlayController->idService.Server().Continue(_userResponseData.continueToken);
    _overlayController->CreateServerRequestController(request, "continue", "")
        .ResultPromise.Done([self = *this](const ServerResponse<UserResponseData>& user) {
            // The request has shown its failure by now, so this only has to end the operation. On
            // success the account comes from the new answer, not from the one kept here.
            if (user.IsError()) {
                self.RejectPromise.Resolve();
            } else {
                self.Complete(user.data);
            }
        });
}

}  // namespace sdk
