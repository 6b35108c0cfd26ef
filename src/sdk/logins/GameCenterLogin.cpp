/*
 * Signs players in with the Game Center, which gives a signed identity instead of a token. The
 * service asks the kit for the current signature and then for the deprecated one, and the kit's
 * answers come back as messages to a receiver on a scene object. The controller packs the result
 * into a text, so that it fits the token path of the other services, and unpacks it again for the
 * server's requests.
 */
#include "sdk/logins/GameCenterLogin.h"

#include "engine/data/RecordJson.h"
#include "engine/scene/SceneObject.h"
#include "sdk/account/ServiceTypes.h"
#include "sdk/core/KorvaneDebug.h"
#include "sdk/logins/AskService.h"
#include "sdk/overlay/OverlayController.h"
#include "sdk/requests/KorvaneIdComponent.h"

namespace sdk {

// The kit finds these two methods by the names of its messages, so the names have to stay as the
// kit sends them.
FIELDS(GameCenterIdentityReceiver)
METHODS(GameCenterIdentityReceiver, OnIdentitySuccess, OnIdentityError)

namespace {

struct GameCenterIdentityResponse {
    std::optional<GameCenterSignature> signature;
    GameCenterError error;
};

// Adds the receiver at the first request and finds the same one afterwards, so every request
// listens on one object.
GameCenterIdentityReceiver& IdentityReceiver() {
    engine::SceneObject& object = KorvaneIdComponent::Instance().Object();
    auto* receiver = object.Get<GameCenterIdentityReceiver>();
    return receiver ? *receiver : object.Add<GameCenterIdentityReceiver>();
}

Promise<GameCenterIdentityResponse> RequestIdentity(const std::shared_ptr<IGameCenter>& gameCenter,
                                                    IdentityMethod method) {
    Promise<GameCenterIdentityResponse> promise;
    GameCenterIdentityReceiver& receiver = IdentityReceiver();
    // Listens as long as it lives.
    const auto listener = std::make_shared<engine::Referable>();
    // Both handlers are in place before GenerateIdentity is called, so even an immediate answer
    // finds them. A message carries only its text and not which request it belongs to, which is
    // why Login asks for one signature after the other.
    receiver.IdentitySuccess.Add(listener.get(), [promise, gameCenter](const std::string& text) {
        KorvaneDebug::LogDebug("ID", "The identity has arrived");
        promise.Resolve({gameCenter->ParseIdentity(text), {}});
    });
    receiver.IdentityError.Add(listener.get(), [promise, gameCenter](const std::string& text) {
        KorvaneDebug::LogError("ID", "GCIdentity error = " + text);
        promise.Resolve({std::nullopt, gameCenter->ParseError(text)});
    });
    // Does nothing when it runs. It holds the listener, which would otherwise die at the end of
    // this function and take both handlers with it.
    promise.Done([listener] {});
    gameCenter->GenerateIdentity(method, receiver.Object().Name());
    return promise;
}

GameCenterCredentialsResponse FailedCredentials(SocialTokenResponseStatus status,
                                                const GameCenterError& error) {
    KorvaneDebug::LogError("ID", "GCIdentity error: " + error.description);
    return {status, {}, error.code, error.description};
}

}  // namespace

// The current signature is required and its failure ends the login, as NetworkError or
// SocialSdkError depending on what the kit says. Only NetworkError makes AskService offer another
// try.
Promise<GameCenterCredentialsResponse> GameCenterLoginService::Login() {
    using Status = SocialTokenResponseStatus;
    Promise<GameCenterCredentialsResponse> promise;
    if (!gameCenter->IsAuthenticated()) {
        promise.Resolve(
            FailedCredentials(Status::InternalSdkError, {0, "User is not logged in GameCenter"}));
        return promise;
    }
    // The callbacks hold the kit itself rather than this service, so they don't depend on how long
    // the service lives.
    const auto center = gameCenter;
    RequestIdentity(center, IdentityMethod::Current)
        .Done([promise, center](const GameCenterIdentityResponse& current) {
            if (!current.signature) {
                promise.Resolve(FailedCredentials(
                    current.error.isNetworkError ? Status::NetworkError : Status::SocialSdkError,
                    current.error));
                return;
            }
            RequestIdentity(center, IdentityMethod::Deprecated)
                .Done([promise, center, current](const GameCenterIdentityResponse& old) {
                    // Reached with or without the old signature: when that request failed, an
                    // empty signature takes its place and the login is still a success.
                    KorvaneDebug::LogDebug("ID", "The Game Center credentials have arrived");
                    promise.Resolve({Status::Success,
                                     {center->GetUserName(), *current.signature,
                                      old.signature.value_or(GameCenterSignature())}});
                });
        });
    return promise;
}

std::string GameCenterLoginServiceController::GetServiceType() const {
    return ServiceTypes::SERVICE_TYPE_GAME_CENTER;
}

// The credentials travel as a text, in the place of a token.
Promise<SocialTokenResponse> GameCenterLoginServiceController::GetLinkToken() {
    Promise<SocialTokenResponse> promise;
    AskService<GameCenterCredentialsResponse>(_overlay.CurrentOverlay(), [this] {
        return _gameCenterLoginService->Login();
    }).Done([promise](GameCenterCredentialsResponse response) {
        // Credentials are written only for a success. Any other answer carries an empty token,
        // with the status and the kit's code, but the error's description goes no further than the
        // log.
        const bool isSuccess = response.status == SocialTokenResponseStatus::Success;
        promise.Resolve({response.status,
                         isSuccess ? engine::WriteRecord(response.credentials) : "",
                         response.errorCode});
    });
    return promise;
}

// The reverse of WriteRecord in GetLinkToken. A text that isn't JSON is read as an empty value
// instead of stopping the request.
static GameCenterCredentials ReadCredentials(const std::string& text) {
    GameCenterCredentials credentials;
    engine::ReadRecord(credentials, engine::Json::Parse(text).value_or(engine::Json()));
    return credentials;
}

ServerRequestPtr<ServiceAuthResponseData> GameCenterLoginServiceController::Auth(
    const std::string& linkToken) {
    return Server().GameCenterAuth(ReadCredentials(linkToken), _overlay.PreOpenningToken(),
                                   _overlay.IsTwoStepRegistrationEnabled());
}

ServerRequestPtr<UserServiceData> GameCenterLoginServiceController::LinkService(
    const std::string& linkToken) {
    return Server().LinkGameCenter(ReadCredentials(linkToken));
}

}  // namespace sdk
