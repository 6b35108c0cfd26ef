/*
 * Keeps the player inside the FastAuth states: each override replaces a transition of its base
 * class, which would lead to the ordinary screens. The link token travels along from loading to
 * code entry and back.
 */
#include "sdk/screens/FastAuthStates.h"

namespace sdk {

void FastAuthLoadingScreenState::MoveNextState() {
    GoTo<FastAuthLoginWithEmailWindowState>("", _linkToken);
}

void FastAuthLoginWithEmailWindowState::TransitionToCodeEnteringState(
    const AuthCodeRequest& request) {
    GoTo<FastAuthCodeEnteringWindowState>(request);
}

void FastAuthCodeEnteringWindowState::TransitionToSuccessWindow() {
    GoTo<FastAuthSuccessfulConnectionWindowState>();
}

void FastAuthCodeEnteringWindowState::TranistionToPreviousWindowState() {
    GoTo<FastAuthLoginWithEmailWindowState>(_authCodeRequest.email, _authCodeRequest.linkToken);
}

}  // namespace sdk
