/*
 * Signs players in with Google and gets an authorization code for the accounts server. Login
 * starts the kit's sign-in and a routine that watches it, and both the routine and the cancel
 * button can settle the same promise. GetLinkToken wraps this in AskService, so a network error
 * can be tried again, and the code then serves Auth or LinkService.
 */
#include "sdk/logins/GoogleLogin.h"

#include "engine/scene/Routine.h"
#include "sdk/account/ServiceTypes.h"
#include "sdk/core/KorvaneDebug.h"
#include "sdk/logins/AskService.h"
#include "sdk/overlay/OverlayController.h"
#include "sdk/requests/KorvaneIdComponent.h"

namespace sdk {

GoogleSignInService::GoogleSignInService(std::unique_ptr<IGoogleSignInClient> newClient,
                                         const std::string& webClientId)
    : client(std::move(newClient)) {
    // The kit takes one configuration per process. A service made later keeps the first one, and
    // its own webClientId has no effect.
    if (client->IsConfigured()) {
        KorvaneDebug::LogError(
            "ID", "Ignoring new GoogleSignIn Configuration because it has been already set");
        return;
    }
    client->Configure({webClientId, true, {"https://www.googleapis.com/auth/userinfo.email"}});
}

// Only call this when the future is no longer pending. Statuses -1 and 0 are successes, 16 is a
// cancel and 7 a network error; any other number, such as 10, becomes a SocialSdkError with
// errorCode 10.
static SocialTokenResponse ReadGoogleAnswer(const IGoogleSignInFuture& future) {
    const GoogleSignInStatus status = future.Status();
    if (status == GoogleSignInStatus::Success || status == GoogleSignInStatus::SuccessCached) {
        KorvaneDebug::LogDebug("ID", "GoogleSignIn Success User: " + future.DisplayName());
        return SocialTokenResponse::CreateSuccessfulResponse(future.AuthCode());
    }
    if (status == GoogleSignInStatus::Canceled) {
        KorvaneDebug::LogDebug("ID", "GoogleSignIn Cancelled");
        return SocialTokenResponse::CreateCanceledResponse();
    }
    KorvaneDebug::LogError("ID", engine::Format("GoogleSignIn Failed Status: {0}", status));
    return status == GoogleSignInStatus::NetworkError
               ? SocialTokenResponse::CreateNetworkErrorResponse()
               : SocialTokenResponse::CreateSocialSdkErrorResponse(static_cast<int>(status));
}

// The parameters are taken by value because the routine goes on after Login has returned, and its
// copies keep the client and the future alive.
static engine::Routine WaitForGoogle(std::shared_ptr<IGoogleSignInClient> client,
                                     std::shared_ptr<IGoogleSignInFuture> future,
                                     Promise<SocialTokenResponse> promise) {
    // Ends when Google has answered or when somebody else has settled the promise, which is what
    // the cancel button does.
    co_await engine::While(
        [future, promise] { return promise.IsPlaying() && future->IsPending(); });
    if (!promise.IsPlaying()) {
        future->Dispose();  // the player has given up
        co_return;
    }
    const SocialTokenResponse answer = ReadGoogleAnswer(*future);
    promise.Resolve(answer);
    // The code has been read by now, so the kit's session is no longer needed.
    if (answer.status == SocialTokenResponseStatus::Success) {
        client->SignOut();
    }
}

Promise<SocialTokenResponse> GoogleSignInService::Login() {
    // A session left from before would let the kit answer without asking, so it is closed first.
    client->SignOut();
    Promise<SocialTokenResponse> promise;
    WaitForGoogle(client, client->SignIn(), promise).StartOn(KorvaneIdComponent::Instance());
    return promise;
}

std::string GoogleLoginServiceController::GetServiceType() const {
    return ServiceTypes::SERVICE_TYPE_GOOGLE;
}

Promise<SocialTokenResponse> GoogleLoginServiceController::GetLinkToken() {
    IKorvaneIdOverlay& overlay = _overlay.CurrentOverlay();
    return AskService<SocialTokenResponse>(overlay, [this, &overlay] {
        const Promise<SocialTokenResponse> promise = _googleSignInService->Login();
        // Cancelling settles the promise that WaitForGoogle watches, so the button also ends the
        // wait and disposes of the future.
        OfferToCancel(overlay, promise, [promise] {
            promise.Resolve(SocialTokenResponse::CreateCanceledResponse());
        });
        return promise;
    });
}

ServerRequestPtr<ServiceAuthResponseData> GoogleLoginServiceController::Auth(
    const std::string& linkToken) {
    return Server().GoogleAuth(linkToken, _overlay.PreOpenningToken(),
                               _overlay.IsTwoStepRegistrationEnabled());
}

ServerRequestPtr<UserServiceData> GoogleLoginServiceController::LinkService(
    const std::string& linkToken) {
    return Server().LinkGoogle(linkToken);
}

}  // namespace sdk
