/*
 * Signs in with Apple and turns the kit's answer into a token response. The service puts an
 * updater on the SDK component's object to give the kit its turns, and switches it on only while a
 * login is pending. The controller gets its token from the service; Auth and LinkService pass a
 * token on to the server.
 */
#include "sdk/logins/AppleLogin.h"

#include <stdexcept>

#include "sdk/account/ServiceTypes.h"
#include "sdk/core/KorvaneDebug.h"
#include "sdk/overlay/OverlayController.h"
#include "sdk/requests/KorvaneIdComponent.h"

namespace sdk {

FIELDS(AppleAuthManagerUpdater)

void AppleAuthManagerUpdater::EachStep() {
    // A service made without a manager still adds its updater, so this can be null.
    if (appleAuthManager) {
        appleAuthManager->Update();
    }
}

AppleSignInService::AppleSignInService(std::unique_ptr<IAppleAuthManager> manager)
    : _appleAuthManager(std::move(manager)) {
    _updater = &KorvaneIdComponent::Instance().Object().Add<AppleAuthManagerUpdater>();
    // Shared, so that the manager lives as long as either the service or the updater holds it.
    _updater->appleAuthManager = _appleAuthManager;
    _updater->SetEnabled(false);
}

static SocialTokenResponse ReadAppleCredential(const AppleCredential& credential) {
    KorvaneDebug::LogDebug("ID", "AppleSignIn Success User: " + credential.user);
    // A credential without a code counts as a failure, because the code is the token that is
    // passed on.
    return credential.authorizationCode
               ? SocialTokenResponse::CreateSuccessfulResponse(*credential.authorizationCode)
               : SocialTokenResponse::CreateInternalSdkErrorResponse();
}

static SocialTokenResponse ReadAppleError(const AppleError& error) {
    KorvaneDebug::LogError(
        "ID", engine::Format("AppleSignIn Error Code: {0} Reason: {1} Description: {2}", error.code,
                             error.localizedFailureReason, error.localizedDescription));
    return SocialTokenResponse::CreateSocialSdkErrorResponse(error.code);
}

Promise<SocialTokenResponse> AppleSignInService::Login() {
    if (!_appleAuthManager) {
        // Thrown at the call and not reported through the promise, so callers must not get here
        // without a manager.
        throw std::logic_error("this device can't sign in with Apple");
    }
    Promise<SocialTokenResponse> promise;
    // Has to be on while the login is pending: the kit answers only inside Update(), and without
    // that the promise would never be resolved.
    _updater->SetEnabled(true);
    // Holds the updater and not the service, which may be gone by then. The updater can be gone
    // too, hence the check.
    promise.Done([updater = _updater] {
        if (updater) {
            updater->SetEnabled(false);
        }
    });
    _appleAuthManager->LoginWithAppleId(
        [promise](const AppleCredential& credential) {
            promise.Resolve(ReadAppleCredential(credential));
        },
        [promise](const AppleError& error) { promise.Resolve(ReadAppleError(error)); });
    return promise;
}

std::string AppleLoginServiceController::GetServiceType() const {
    return ServiceTypes::SERVICE_TYPE_APPLE_ID;
}

ServerRequestPtr<ServiceAuthResponseData> AppleLoginServiceController::Auth(
    const std::string& linkToken) {
    return Server().AppleAuth(linkToken, _overlay.PreOpenningToken(),
                              _overlay.IsTwoStepRegistrationEnabled());
}

ServerRequestPtr<UserServiceData> AppleLoginServiceController::LinkService(
    const std::string& linkToken) {
    return Server().LinkApple(linkToken);
}

}  // namespace sdk
