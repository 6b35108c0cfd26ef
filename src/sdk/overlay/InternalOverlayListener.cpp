/*
 * Stands between the windows and the listener of the game, and passes each call on if there is
 * such a listener; without one the call ends here, and the player's name is empty. Closing and
 * failing also end the operation that OnOverlayOpen() starts for analytics.
 */
#include "sdk/overlay/InternalOverlayListener.h"

namespace sdk {

// Analytics comes before the game and doesn't depend on it, so the operation ends without a
// listener too.
void InternalOverlayListener::OnOverlayClosed(bool isAccountSwitched) {
    _analyticsSerivce.OnOperationEnd();
    if (_korvaneIdOverlayListener) {
        _korvaneIdOverlayListener->OnOverlayClosed(isAccountSwitched);
    }
}

void InternalOverlayListener::OnOverlayError(const std::string& reason) {
    _analyticsSerivce.OnOperationEnd();
    if (_korvaneIdOverlayListener) {
        _korvaneIdOverlayListener->OnOverlayError(reason);
    }
}

void InternalOverlayListener::OnFacebookLoginRequired(
    std::shared_ptr<IFacebookTokenCallback> callback) {
    if (_korvaneIdOverlayListener) {
        _korvaneIdOverlayListener->OnFacebookLoginRequired(std::move(callback));
    }
}

void InternalOverlayListener::OnFacebookUnlinked() {
    if (_korvaneIdOverlayListener) {
        _korvaneIdOverlayListener->OnFacebookUnlinked();
    }
}

void InternalOverlayListener::OnGooglePlayGamesUnlinked() {
    if (_korvaneIdOverlayListener) {
        _korvaneIdOverlayListener->OnGooglePlayGamesUnlinked();
    }
}

std::string InternalOverlayListener::PlayerName() const {
    return _korvaneIdOverlayListener ? _korvaneIdOverlayListener->PlayerName() : "";
}

}  // namespace sdk
