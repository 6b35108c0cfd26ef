/*
 * Signs players in with Google Play Games through a communicator that the platform supplies. The
 * service turns the communicator's status into a SocialTokenResponse, whose token is a server auth
 * code. The controller runs it under AskService and passes the code to the accounts server.
 */
#include "sdk/logins/GooglePlayLogin.h"

#include "sdk/account/ServiceTypes.h"
#include "sdk/core/KorvaneDebug.h"
#include "sdk/logins/AskService.h"
#include "sdk/overlay/OverlayController.h"

namespace sdk {

static SocialTokenResponse ReadGooglePlayAnswer(GooglePlaySignInStatus status,
                                                const IGooglePlayGamesCommunicator& communicator) {
    KorvaneDebug::LogDebug(
        "ID", engine::Format("Google Play Games authention result: {0} authenticated: {1}", status,
                             communicator.IsAuthenticated()));
    switch (status) {
        case GooglePlaySignInStatus::Success:
            return SocialTokenResponse::CreateSuccessfulResponse(communicator.GetServerAuthCode());
        case GooglePlaySignInStatus::NetworkError:
            return SocialTokenResponse::CreateNetworkErrorResponse();
        // The remaining statuses travel as their number in the enum: DeveloperError, for one,
        // arrives as errorCode 2.
        default:
            return SocialTokenResponse::CreateSocialSdkErrorResponse(static_cast<int>(status));
    }
}

// Who is signed in there already is signed out first: only the next try can choose somebody.
Promise<SocialTokenResponse> GooglePlayLoginService::Login() {
    Promise<SocialTokenResponse> promise;
    if (_communicator->IsAuthenticated()) {
        _communicator->SignOut();
        promise.Resolve(SocialTokenResponse::CreateInternalSdkErrorResponse());
        return promise;
    }
    _communicator->Authenticate(
        [promise, communicator = std::weak_ptr(_communicator)](GooglePlaySignInStatus status) {
            // The callback is handed to the communicator itself, so it holds only a weak pointer:
            // a strong one could keep the communicator alive through its own callback.
            if (const auto alive = communicator.lock()) {
                promise.Resolve(ReadGooglePlayAnswer(status, *alive));
            }
        });
    return promise;
}

void GooglePlayLoginService::SignOut() {
    if (_communicator->IsAuthenticated()) {
        _communicator->SignOut();
    }
}

std::string GooglePlayLoginServiceController::GetServiceType() const {
    return ServiceTypes::SERVICE_TYPE_GOOGLE_PLAY;
}

Promise<SocialTokenResponse> GooglePlayLoginServiceController::GetLinkToken() {
    // Only a network error brings up the window for another try. The InternalSdkError that follows
    // signing somebody out goes straight to the caller, so the next try has to come from there.
    return AskService<SocialTokenResponse>(_overlay.CurrentOverlay(),
                                           [this] { return _googlePlayLoginService->Login(); });
}

ServerRequestPtr<ServiceAuthResponseData> GooglePlayLoginServiceController::Auth(
    const std::string& linkToken) {
    return Server().GooglePlayAuth(linkToken, _overlay.PreOpenningToken(),
                                   _overlay.IsTwoStepRegistrationEnabled());
}

ServerRequestPtr<UserServiceData> GooglePlayLoginServiceController::LinkService(
    const std::string& linkToken) {
    return Server().LinkGooglePlay(linkToken);
}

// The session is closed before the overlay hears of it, so whatever the overlay does then finds
// nobody signed in.
void GooglePlayLoginServiceController::SignOut() {
    _googlePlayLoginService->SignOut();
    _overlay.OnGooglePlayGamesUnlinked();
}

}  // namespace sdk
