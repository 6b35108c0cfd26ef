/*
 * Waits for the service to be initialised, then picks the first real screen. A saved code request
 * wins over a registered account, and without either the player goes to the screens for those not
 * registered. A registered player is first looked up on the server, and the main window opens only
 * after that answer.
 */
#include "sdk/screens/LoadingScreenState.h"

#include "sdk/screens/CodeEnteringWindowState.h"
#include "sdk/screens/MainWindowState.h"

namespace sdk {

void LoadingScreenState::WaitForInit() {
    Service().GetInitServerPromise().Done(WhileOpen(&LoadingScreenState::OnInit));
}

void LoadingScreenState::OnInit(const KorvaneIdService::InitAnswer& answer) {
    IKorvaneIdOverlay& overlay = Controller().CurrentOverlay();
    // Tested before IsError, so that an answer with a server record shows its own error window and
    // not the one for a missing connection.
    if (answer.HasServerRecord()) {
        overlay.OpenErrorWindow(answer.internalClientError,
                                WhileOpen(&LoadingScreenState::ForceQuit));
    } else if (answer.IsError()) {
        // The first callback asks for the init promise again, so a retry runs through OnInit once
        // more.
        overlay.OpenNoConnectionWindow(WhileOpen(&LoadingScreenState::WaitForInit),
                                       WhileOpen(&LoadingScreenState::ForceQuit));
    } else {
        MoveNextState();
    }
}

// A code that is on its way comes first.
void LoadingScreenState::MoveNextState() {
    IKorvaneIdAnalytics& analytics = Analytics();
    if (const auto& request = Service().LocalStorage().GetCodeRequest()) {
        GoTo<CodeEnteringWindowState>(AuthCodeRequest::From(*request));
    } else if (IsRegistered()) {
        // Returns before OnOverlayOpen below, which is reported for this path only when the main
        // window follows.
        return MoveNextStateRegistered();
    } else {
        TransitionToNotRegisteredState();
    }
    analytics.OnOverlayOpen();
}

void LoadingScreenState::MoveNextStateRegistered() {
    const auto request = Service().Server().GetMyUser(Service().GetAccount()->Token(),
                                                      Service().ShouldForceAccountRequest());
    Controller()
        .CreateServerRequestController(request, "open", "")
        .ResultPromise.Done(WhileOpen(&LoadingScreenState::OnMyUserRequestCompleted));
}

void LoadingScreenState::OnMyUserRequestCompleted(const ServerResponse<UserResponseData>& answer) {
    // An expired token has its own way out and must be caught before the general error check,
    // which quits.
    if (answer.IsTokenExpiredError()) {
        return ProcessExpiredTokenCase();
    }
    if (answer.IsError()) {
        return ForceQuit();
    }
    // A cached answer only refreshes the token; the stored account is updated only from an answer
    // that isn't cached.
    if (answer.data.cached) {
        Service().UpdateToken(answer.data.token);
    } else {
        Service().UpdateRegisteredAccount(answer.data);
    }
    GoTo<MainWindowState>();
    Analytics().OnOverlayOpen();
}

}  // namespace sdk
