/*
 * Builds the requests to the account server, from the first contact and sign-in to links and
 * sign-out. A public method packs its arguments into a record and picks a path; Post then adds
 * what the application and the device have to say and returns the request unsent. Init, LogOut and
 * the link and unlink calls act for the current account and take its token from _token, so
 * SetToken has to come before them. The sign-in calls are given their tokens as arguments.
 */
#include "sdk/account/KorvaneIdServer.h"

#include "sdk/core/CoreSDK.h"
#include "sdk/core/ServerUtils.h"

namespace sdk {

using engine::Json;

// The user agent is asked for once, here, and the same headers then go with every request.
KorvaneIdServer::KorvaneIdServer(std::string baseUrl, std::int16_t applicationId)
    : _baseUrl(std::move(baseUrl)),
      _applicationId(applicationId),
      _headers{{"User-Agent", ServerUtils::GetDefaultUserAgentString()}} {}

// Every record that has one of these fields is told the same there.
template <class Answer, class Data>
KorvaneIdServer::Request<Answer> KorvaneIdServer::Post(const char* path, const Data& given) const {
    // A copy, because the fields below are filled in and the caller's record is const.
    Data data = given;
    const INativeInteractor& device = CoreSDK::Device();
    // Decided at compile time by whether the record type has the field; a type without it skips
    // the block. One that has applicationId must have platformId too, or it won't compile.
    // Whatever the caller put in these fields is overwritten.
    if constexpr (requires { data.applicationId; }) {
        data.applicationId = _applicationId;
        data.platformId = device.GetOsPlatform();
    }
    // The same pairing: a record with deviceId needs advertisingId as well.
    if constexpr (requires { data.deviceId; }) {
        data.deviceId = device.GetDeviceId();
        data.advertisingId = device.GetAdvertisingId();
    }
    if constexpr (requires { data.locale; }) {
        // Cuts what is longer than the limit: "en_US" with its 5 characters stays whole, while a
        // locale of 20 keeps its first 16.
        data.locale = device.GetLocale().substr(0, LOCALE_MAX_LENGTH);
    }
    // Base and path are joined as they stand. The paths start with "v1/", without a slash in
    // front, so the base address has to end with one.
    return std::make_shared<ServerPostRequest<Answer>>(_baseUrl + path, WriteSparse(data), _headers,
                                                       "ID");
}

KorvaneIdServer::Request<InitResponseData> KorvaneIdServer::Init(bool forceReturn) const {
    // The fields not named here are left for Post to fill, if the record has them. Before the
    // first SetToken the token is an empty text.
    return Post<InitResponseData>("v1/init",
                                  InitRequestData{.token = _token, .forceReturn = forceReturn});
}

KorvaneIdServer::Request<UserResponseData> KorvaneIdServer::GetMyUser(const std::string& token,
                                                                      bool forceReturn) const {
    // Sends the given token and not _token, so an account can be asked about before it becomes the
    // current one.
    return Post<UserResponseData>("v1/me", UserRequestData{token, forceReturn});
}

KorvaneIdServer::Request<SaveSessionResponseData> KorvaneIdServer::SaveSession(
    const SaveSessionRequestData& session) const {
    return Post<SaveSessionResponseData>("v1/session", session);
}

// --- by e-mail

KorvaneIdServer::Request<AuthResponseData> KorvaneIdServer::Auth(
    const std::string& email, const std::string& linkToken,
    const std::string& previousToken) const {
    // The record calls the previous token just `token`. Naming the fields keeps three texts of one
    // type from being swapped unnoticed.
    return Post<AuthResponseData>(
        "v1/auth", AuthRequestData{.email = email, .token = previousToken, .linkToken = linkToken});
}

KorvaneIdServer::Request<Json> KorvaneIdServer::ResendCode(const std::string& requestId) const {
    return Post<Json>("v1/resend", ResendCodeRequestData{requestId});
}

KorvaneIdServer::Request<UserResponseData> KorvaneIdServer::SubmitCode(
    const std::string& requestId, std::uint32_t code, bool useTwoStepRegistration) const {
    // The code travels as a number, so leading zeros are gone: 004321 typed by the player is sent
    // as 4321.
    return Post<UserResponseData>("v1/code",
                                  SubmitCodeRequestData{requestId, code, useTwoStepRegistration});
}

// --- by a service

KorvaneIdServer::Request<ServiceAuthResponseData> KorvaneIdServer::FacebookAuth(
    const std::string& facebookToken, const std::string& previousToken,
    bool useTwoStepRegistration) const {
    // Has a record of its own, with a field for the Facebook token, and so can't go through
    // ServiceAuth.
    return Post<ServiceAuthResponseData>(
        "v1/facebook", FacebookAuthRequestData{.facebookToken = facebookToken,
                                               .token = previousToken,
                                               .useTwoStepRegistration = useTwoStepRegistration});
}

KorvaneIdServer::Request<ServiceAuthResponseData> KorvaneIdServer::ServiceAuth(
    const char* path, const std::string& code, const std::string& previousToken,
    bool useTwoStepRegistration) const {
    // Serves Apple, Google and Google Play, which differ in the path alone. Whatever the service
    // gave, token or code, goes into the field `code`.
    return Post<ServiceAuthResponseData>(
        path, ServiceAuthRequestData{.code = code,
                                     .token = previousToken,
                                     .useTwoStepRegistration = useTwoStepRegistration});
}

KorvaneIdServer::Request<ServiceAuthResponseData> KorvaneIdServer::AppleAuth(
    const std::string& appleToken, const std::string& previousToken,
    bool useTwoStepRegistration) const {
    return ServiceAuth("v1/apple", appleToken, previousToken, useTwoStepRegistration);
}

KorvaneIdServer::Request<ServiceAuthResponseData> KorvaneIdServer::GoogleAuth(
    const std::string& googleToken, const std::string& previousToken,
    bool useTwoStepRegistration) const {
    return ServiceAuth("v1/google", googleToken, previousToken, useTwoStepRegistration);
}

KorvaneIdServer::Request<ServiceAuthResponseData> KorvaneIdServer::GooglePlayAuth(
    const std::string& googlePlayCode, const std::string& previousToken,
    bool useTwoStepRegistration) const {
    // Takes a code where GoogleAuth takes a token. Both are plain strings, so the compiler won't
    // notice if a caller mixes them up.
    return ServiceAuth("v1/googleplay", googlePlayCode, previousToken, useTwoStepRegistration);
}

KorvaneIdServer::Request<ServiceAuthResponseData> KorvaneIdServer::GameCenterAuth(
    const GameCenterCredentials& credentials, const std::string& previousToken,
    bool useTwoStepRegistration) const {
    // Game Center proves the player with several values instead of one text, hence a record of its
    // own here and in LinkGameCenter.
    return Post<ServiceAuthResponseData>(
        "v1/gamecenter", GameCenterAuthRequestData{
                             .token = previousToken,
                             .displayName = credentials.displayName,
                             .teamPlayerSignature = credentials.teamPlayerSignature,
                             .playerSignatureDeprecated = credentials.playerSignatureDeprecated,
                             .useTwoStepRegistration = useTwoStepRegistration});
}

KorvaneIdServer::Request<UserResponseData> KorvaneIdServer::AuthBySharedToken(
    const std::string& sharedToken) const {
    // The shared token itself goes into `token`, where the sign-ins above put that of the account
    // being left.
    return Post<UserResponseData>("v1/shared", SharedAuthRequestData{.token = sharedToken});
}

KorvaneIdServer::Request<UserResponseData> KorvaneIdServer::Continue(
    const std::string& continueToken) const {
    return Post<UserResponseData>("v1/continue", ContinueRequestData{continueToken});
}

KorvaneIdServer::Request<LogOutResponseData> KorvaneIdServer::LogOut(bool fromAllDevices) const {
    // Makes the request and no more: _token stays as it is until SetToken is called with another.
    return Post<LogOutResponseData>(
        "v1/logout", LogOutRequestData{.token = _token, .logOutFromAllDevices = fromAllDevices});
}

// --- links

KorvaneIdServer::Request<UserServiceData> KorvaneIdServer::LinkFacebook(
    const std::string& facebookToken) const {
    // The values are matched to the fields by position, the account's token first and the
    // service's second. The other links below rely on the same order.
    return Post<UserServiceData>("v1/facebook-link",
                                 LinkFacebookRequestData{_token, facebookToken});
}

KorvaneIdServer::Request<UserServiceData> KorvaneIdServer::LinkService(
    const char* path, const std::string& code) const {
    // The counterpart of ServiceAuth for a player who stays in the account: it sends _token
    // instead of a previous one.
    return Post<UserServiceData>(path, LinkServiceRequestData{_token, code});
}

KorvaneIdServer::Request<UserServiceData> KorvaneIdServer::LinkApple(
    const std::string& appleToken) const {
    return LinkService("v1/apple-link", appleToken);
}

KorvaneIdServer::Request<UserServiceData> KorvaneIdServer::LinkGoogle(
    const std::string& googleToken) const {
    return LinkService("v1/google-link", googleToken);
}

KorvaneIdServer::Request<UserServiceData> KorvaneIdServer::LinkGooglePlay(
    const std::string& googlePlayCode) const {
    return LinkService("v1/googleplay-link", googlePlayCode);
}

KorvaneIdServer::Request<UserServiceData> KorvaneIdServer::LinkGameCenter(
    const GameCenterCredentials& credentials) const {
    return Post<UserServiceData>(
        "v1/gamecenter-link",
        LinkGameCenterRequestData{_token, credentials.displayName, credentials.teamPlayerSignature,
                                  credentials.playerSignatureDeprecated});
}

KorvaneIdServer::Request<Json> KorvaneIdServer::UnlinkService(
    const std::string& serviceId, const std::string& serviceType) const {
    // Needs the type beside the id to name the link. The answer is taken as plain Json, not as a
    // record.
    return Post<Json>("v1/service-unlink",
                      UnlinkServiceRequestData{_token, serviceId, serviceType});
}

}  // namespace sdk
