/*
 * Shows that the sign-in worked and waits for the player to accept, which by default leads to the
 * main screen.
 */
#include "sdk/screens/SuccessfulConnectionWindowState.h"

#include "sdk/screens/MainWindowState.h"

namespace sdk {

FIELDS(SuccessfulConnectionWindow)
METHODS(SuccessfulConnectionWindow, Accept)

void SuccessfulConnectionWindowState::OnWindowOpen() {
    UpdateEmail();
    Listen(_window->AcceptButtonClickEvent, &SuccessfulConnectionWindowState::OnAcceptButtonClick);
}

void SuccessfulConnectionWindowState::OnAcceptButtonClick() {
    GoTo<MainWindowState>();
}

}  // namespace sdk
