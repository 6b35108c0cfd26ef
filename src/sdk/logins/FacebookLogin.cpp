/*
 * Signs players in with Facebook by way of the game, which owns the session. GetLinkToken goes
 * through the overlay, while FacebookTokenRequestController hands the game's listener a callback
 * and waits for the token. That token then goes to the accounts server, either to log in or to
 * link.
 */
#include "sdk/logins/FacebookLogin.h"

#include "sdk/account/ServiceTypes.h"
#include "sdk/logins/AskService.h"
#include "sdk/logins/FacebookToken.h"
#include "sdk/overlay/OverlayController.h"

namespace sdk {

std::string FacebookLoginServiceController::GetServiceType() const {
    return ServiceTypes::SERVICE_TYPE_FACEBOOK;
}

Promise<SocialTokenResponse> FacebookLoginServiceController::GetLinkToken() {
    return _overlay.CreateFacebookTokenRequestController();
}

ServerRequestPtr<ServiceAuthResponseData> FacebookLoginServiceController::Auth(
    const std::string& linkToken) {
    return Server().FacebookAuth(linkToken, _overlay.PreOpenningToken(),
                                 _overlay.IsTwoStepRegistrationEnabled());
}

ServerRequestPtr<UserServiceData> FacebookLoginServiceController::LinkService(
    const std::string& linkToken) {
    return Server().LinkFacebook(linkToken);
}

// Nothing is held here to sign out of, so the news is only passed on to the overlay.
void FacebookLoginServiceController::SignOut() {
    _overlay.OnFacebookUnlinked();
}

Promise<SocialTokenResponse> FacebookTokenRequestController(
    IKorvaneIdOverlay& overlay, std::shared_ptr<IInternalOverlayListener> listener) {
    return AskService<SocialTokenResponse>(overlay, [&overlay, listener] {
        // Each attempt gets a callback of its own, since a callback answers once. The shared
        // pointer lets the game keep it until the sign-in ends.
        const auto token = std::make_shared<FacebookTokenPromise>();
        const Promise<SocialTokenResponse> promise = *token;
        OfferToCancel(overlay, promise, [promise] {
            promise.Resolve(SocialTokenResponse::CreateCanceledResponse());
        });
        listener->OnFacebookLoginRequired(token);
        return promise;
    });
}

}  // namespace sdk
