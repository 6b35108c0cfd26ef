#include "sdk/screens/AccountSelectionWindowState.h"

#include "sdk/overlay/SwitchAccountOperation.h"
#include "sdk/screens/LoginWithEmailWindowState.h"
#include "sdk/screens/MainWindowState.h"
#include "sdk/screens/SignOutWindowState.h"

namespace sdk {

void AccountSelectionWindowState::OnWindowOpen() {
    HideEmail();
    Listen(_window->SelectAccountButtonClickEvent, &AccountSelectionWindowState::OnSelectAccount);
    Listen(_window->RemoveAccountButtonClickEvent, &AccountSelectionWindowState::OnRemoveAccount);
    Listen(_window->ConnectAccountButtonClickEvent(),
           &AccountSelectionWindowState::OnConnectAccount);
    Listen(_window->PlayGuestButtonClickEvent(), &AccountSelectionWindowState::OnPlayGuest);
    _window->ShowPlayGuestButton(IsRegistered());
    const AccountPtr& account = Service().GetAccount();
    const std::string current = account ? account->internalAccount->email : "";
    const KorvaneIdLocalStorage& saved = Service().LocalStorage();
    for (int i = 0; i < saved.GetSavedEmailsCount(); ++i) {
        if (saved.GetSavedEmail(i) != current) {
            _window->AddSavedAccount(saved.GetSavedEmail(i));
        }
    }
}

void AccountSelectionWindowState::OnBackButtonClick() {
    if (IsRegistered() && !IsAsyncOperationInProgress()) {
        GoTo<SignOutWindowState>();
    }
}

// --- somebody who was here before

void AccountSelectionWindowState::OnSelectAccount(std::string email) {
    if (IsAsyncOperationInProgress()) {
        return;
    }
    _selectedEmail = email;
    _window->StartAccountLoading(email);
    StartAsyncOperation([window = _window, email] { window->FinishAccountLoading(email); });
    const std::string token = Service().LocalStorage().GetSavedEmailToken(email);
    Controller()
        .CreateServerRequestController(Service().Server().GetMyUser(token, true), "account", "")
        .ResultPromise.Done(WhileOpen(&AccountSelectionWindowState::OnSelectAccountCompleted));
}

void AccountSelectionWindowState::OnSelectAccountCompleted(
    const ServerResponse<UserResponseData>& answer) {
    if (!answer.IsError()) {
        const SwitchAccountOperation operation(Controller(), answer.data);
        operation.LoadingPromise.Done(
            InAnyCase(&AccountSelectionWindowState::StopCurrentAsyncOperation));
        operation.ApprovePromise.Done(InAnyCase(&AccountSelectionWindowState::OnAccountSwitched));
        operation.RejectPromise.Done(InAnyCase(&AccountSelectionWindowState::ReturnToCurrentState));
        return;
    }
    StopCurrentAsyncOperation();
    if (answer.IsTokenExpiredError()) {
        Service().LocalStorage().RemoveSavedEmail(_selectedEmail);
        GoTo<LoginWithEmailWindowState>(_selectedEmail);
    }
}

void AccountSelectionWindowState::OnAccountSwitched() {
    GoTo<MainWindowState>();
}

void AccountSelectionWindowState::OnRemoveAccount(std::string email) {
    if (IsAsyncOperationInProgress()) {
        return;
    }
    Service().LocalStorage().RemoveSavedEmail(email);
    if (Controller().IsAccountSelectionScreenAvailable()) {
        _window->RemoveSavedAccount(email);
    } else {
        TransitionToLoginState();
    }
}

// --- somebody else

void AccountSelectionWindowState::OnConnectAccount() {
    if (!IsAsyncOperationInProgress()) {
        TransitionToLoginState();
    }
}

// --- nobody

void AccountSelectionWindowState::OnPlayGuest() {
    if (IsAsyncOperationInProgress()) {
        return;
    }
    _window->StartGuestLoading();
    StartAsyncOperation([window = _window] { window->FinishGuestLoading(); });
    Controller()
        .CreateServerRequestController(Service().Server().LogOut(false), "signOut", "")
        .ResultPromise.Done(WhileOpen(&AccountSelectionWindowState::OnLogOutCompleted));
    Analytics().OnWindowClickAction(GetAnalyticsWindowType(), "KRID_off", "");
}

void AccountSelectionWindowState::OnLogOutCompleted(
    const ServerResponse<LogOutResponseData>& answer) {
    if (answer.IsError()) {
        StopCurrentAsyncOperation();
        if (answer.IsTokenExpiredError()) {
            ProcessExpiredTokenCase();
        }
        Analytics().OnSignOutCompleted(GetAnalyticsWindowType(), false);
        return;
    }
    _recoveryEmail = Service().GetAccount()->internalAccount->email;
    _recoveryToken = answer.data.recoveryToken;
    const SignOutOperation operation(Controller(), answer.data);
    operation.LoadingPromise.Done(
        InAnyCase(&AccountSelectionWindowState::StopCurrentAsyncOperation));
    operation.ApprovePromise.Done(InAnyCase(&AccountSelectionWindowState::OnSignedOut));
    operation.RejectPromise.Done(InAnyCase(&AccountSelectionWindowState::ReturnToCurrentState));
}

// The device remembers them, so that they come back without a code.
void AccountSelectionWindowState::OnSignedOut() {
    Service().LocalStorage().AddSavedEmail(_recoveryEmail, _recoveryToken);
    Analytics().OnSignOutCompleted(GetAnalyticsWindowType(), true);
    Quit();
}

}  // namespace sdk
