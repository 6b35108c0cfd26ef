/*
 * Asks for confirmation before the player leaves the account. Cancel and the back button share one
 * handler and return to the main screen. The other button saves the email and goes to the account
 * selection.
 */
#include "sdk/screens/SignOutWindowState.h"

#include "sdk/screens/AccountSelectionWindowState.h"
#include "sdk/screens/MainWindowState.h"

namespace sdk {

FIELDS(SignOutWindow, FIELD_AS(_emailTextField, "email"), FIELD_AS(_cancelButton, "cancel"),
       FIELD_AS(_switchAccountButton, "leave"))

void SignOutWindowState::OnWindowOpen() {
    UpdateEmail();
    _window->UpdateEmail(Service().GetAccount()->internalAccount->email);
    Listen(_window->CancelButtonClickEvent(), &SignOutWindowState::OnBackButtonClick);
    Listen(_window->SwitchAccountButtonClickEvent(),
           &SignOutWindowState::OnSwitchAccountButtonClick);
}

void SignOutWindowState::OnBackButtonClick() {
    GoTo<MainWindowState>();
}

// The device remembers who was here.
void SignOutWindowState::OnSwitchAccountButtonClick() {
    // The token is saved along with the email. The account itself isn't removed here.
    const Account& account = *Service().GetAccount();
    Service().LocalStorage().AddSavedEmail(account.internalAccount->email, account.Token());
    GoTo<AccountSelectionWindowState>();
}

}  // namespace sdk
