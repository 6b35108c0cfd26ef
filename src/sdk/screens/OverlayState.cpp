/*
 * Chooses the screen for a player without a valid sign-in. The account selection comes first where
 * the controller offers it; otherwise one of two login screens is taken, depending on whether the
 * login is split.
 */
#include "sdk/screens/OverlayState.h"

#include "sdk/screens/AccountSelectionWindowState.h"
#include "sdk/screens/EmailOrFacebookWindowState.h"
#include "sdk/screens/LoginWithEmailWindowState.h"

namespace sdk {

bool OverlayState::IsRegistered() const {
    const AccountPtr& account = Service().GetAccount();
    // No account at all counts as not registered; the first test also guards the call after it.
    return account && account->IsRegistered();
}

void OverlayState::TransitionToNotRegisteredState() {
    if (Controller().IsAccountSelectionScreenAvailable()) {
        GoTo<AccountSelectionWindowState>();
    } else {
        TransitionToLoginState();
    }
}

void OverlayState::TransitionToLoginState() {
    if (Controller().ShouldLoginScreenBeSplitted()) {
        GoTo<EmailOrFacebookWindowState>();
    } else {
        GoTo<LoginWithEmailWindowState>();
    }
}

void OverlayState::ProcessExpiredTokenCase() {
    // The account goes first, so that the next screen no longer finds the one with the expired
    // token.
    Service().RemoveAccount();
    TransitionToNotRegisteredState();
}

}  // namespace sdk
