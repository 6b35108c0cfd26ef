/*
 * Sends the player on to the e-mail screen, either by their own choice or because the service they
 * used isn't linked to an account. Both clicks are ignored while an asynchronous operation runs.
 */
#include "sdk/screens/EmailOrFacebookWindowState.h"

#include "sdk/screens/AccountSelectionWindowState.h"
#include "sdk/screens/LoginWithEmailWindowState.h"

namespace sdk {

void EmailOrFacebookWindowState::OnWindowOpen() {
    HideEmail();
    Listen(_window->ConnectViaEmailButtonClickEvent(),
           &EmailOrFacebookWindowState::OnConnectViaEmailButtonClick);
    EnableServices();
}

bool EmailOrFacebookWindowState::IsBackButtonVisible() const {
    return Controller().IsAccountSelectionScreenAvailable();
}

void EmailOrFacebookWindowState::OnBackButtonClick() {
    if (!IsAsyncOperationInProgress()) {
        GoTo<AccountSelectionWindowState>();
    }
}

void EmailOrFacebookWindowState::OnConnectViaEmailButtonClick() {
    if (!IsAsyncOperationInProgress()) {
        GoTo<LoginWithEmailWindowState>();
        Analytics().OnConnectWindowAction("email");
    }
}

void EmailOrFacebookWindowState::ServiceNotLinked(const AuthLinkToken& linkToken) {
    // No address is known yet, so it is left empty; the token goes along to be linked once the
    // code is requested.
    GoTo<LoginWithEmailWindowState>("", linkToken);
}

}  // namespace sdk
