/*
 * Narrows the ordinary loading, e-mail, code and success screens to one fixed path. Requests,
 * checks and storage stay in the base classes; only transitions, the back button and the offer of
 * other services change. Going back is possible from the code to the address, but no further.
 */
#pragma once

#include "sdk/screens/CodeEnteringWindowState.h"
#include "sdk/screens/LoadingScreenState.h"
#include "sdk/screens/LoginWithEmailWindowState.h"
#include "sdk/screens/SuccessfulConnectionWindowState.h"

namespace sdk {

// The player has signed in by a service that nobody has yet: an address and a code, and nothing
// else.

class FastAuthLoadingScreenState : public LoadingScreenState {
public:
    explicit FastAuthLoadingScreenState(AuthLinkToken linkToken)
        : _linkToken(std::move(linkToken)) {}

protected:
    // Replaces the whole choice made by the base class, so neither a saved code request nor a
    // registered account is looked at here.
    void MoveNextState() override;

private:
    AuthLinkToken _linkToken;
};

class FastAuthLoginWithEmailWindowState : public LoginWithEmailWindowState {
public:
    using LoginWithEmailWindowState::LoginWithEmailWindowState;

protected:
    bool IsSocialLoginAvailable() const override { return false; }
    bool IsBackButtonVisible() const override { return false; }
    // Escape quits here, since it follows IsBackButtonVisible.
    void OnBackButtonClick() override {}
    void TransitionToCodeEnteringState(const AuthCodeRequest& request) override;
};

class FastAuthCodeEnteringWindowState : public CodeEnteringWindowState {
public:
    using CodeEnteringWindowState::CodeEnteringWindowState;

protected:
    void TransitionToSuccessWindow() override;
    void TranistionToPreviousWindowState() override;
};

class FastAuthSuccessfulConnectionWindowState : public SuccessfulConnectionWindowState {
protected:
    // Accepting closes the overlay instead of leading to another screen.
    void OnAcceptButtonClick() override { Controller().Close(); }
};

}  // namespace sdk
