/*
 * Declares the maker of requests to the account server. The methods that make requests are const
 * and leave the object unchanged; the token is the one thing that can change after construction.
 * Its value is written into a request when that is made, so a request made before SetToken still
 * carries the old one.
 */
#pragma once

#include <string>

#include "sdk/account/AccountAnswers.h"
#include "sdk/account/AccountRequests.h"
#include "sdk/logins/GameCenterCredentials.h"
#include "sdk/requests/ServerRequest.h"
#include "sdk/requests/SparseRecord.h"

namespace sdk {

// The server of accounts. Each of these makes a request, for the caller to send. `previousToken` is
// that of the account that the player leaves.
class KorvaneIdServer {
public:
    // Counted in chars of the string, not in letters; Post cuts the locale to this length.
    static constexpr std::size_t LOCALE_MAX_LENGTH = 16;

    // The id goes into the records that have a field for it, so callers needn't set it themselves.
    KorvaneIdServer(std::string baseUrl, std::int16_t applicationId);

    // Of the current account; the requests that have no other send it.
    void SetToken(const std::string& token) { _token = token; }

    // A shared pointer, so the sender and whoever waits for the answer can both hold the request.
    template <class T>
    using Request = ServerRequestPtr<T>;

    // Uses the token set by SetToken, whereas GetMyUser sends the one it is given.
    Request<InitResponseData> Init(bool forceReturn) const;
    Request<UserResponseData> GetMyUser(const std::string& token, bool forceReturn) const;
    Request<SaveSessionResponseData> SaveSession(const SaveSessionRequestData& session) const;

    // By e-mail: a code comes there, and opens the account.
    Request<AuthResponseData> Auth(const std::string& email, const std::string& linkToken,
                                   const std::string& previousToken) const;
    // Names the code request by its id alone; the address isn't sent again.
    Request<engine::Json> ResendCode(const std::string& requestId) const;
    Request<UserResponseData> SubmitCode(const std::string& requestId, std::uint32_t code,
                                         bool useTwoStepRegistration) const;

    // By a service.
    Request<ServiceAuthResponseData> FacebookAuth(const std::string& facebookToken,
                                                  const std::string& previousToken,
                                                  bool useTwoStepRegistration) const;
    Request<ServiceAuthResponseData> AppleAuth(const std::string& appleToken,
                                               const std::string& previousToken,
                                               bool useTwoStepRegistration) const;
    Request<ServiceAuthResponseData> GoogleAuth(const std::string& googleToken,
                                                const std::string& previousToken,
                                                bool useTwoStepRegistration) const;
    Request<ServiceAuthResponseData> GooglePlayAuth(const std::string& googlePlayCode,
                                                    const std::string& previousToken,
                                                    bool useTwoStepRegistration) const;
    Request<ServiceAuthResponseData> GameCenterAuth(const GameCenterCredentials& credentials,
                                                    const std::string& previousToken,
                                                    bool useTwoStepRegistration) const;

    // Takes no previous token, and doesn't send the current one either.
    Request<UserResponseData> AuthBySharedToken(const std::string& sharedToken) const;
    Request<UserResponseData> Continue(const std::string& continueToken) const;
    // The flag tells the server whether the other devices are signed out too.
    Request<LogOutResponseData> LogOut(bool fromAllDevices) const;

    // The current account gets another way in, or loses one.
    Request<UserServiceData> LinkFacebook(const std::string& facebookToken) const;
    Request<UserServiceData> LinkApple(const std::string& appleToken) const;
    Request<UserServiceData> LinkGoogle(const std::string& googleToken) const;
    Request<UserServiceData> LinkGooglePlay(const std::string& googlePlayCode) const;
    Request<UserServiceData> LinkGameCenter(const GameCenterCredentials& credentials) const;
    // Takes the service as an id and a type, so this one method covers all the services, while
    // linking has a method for each.
    Request<engine::Json> UnlinkService(const std::string& serviceId,
                                        const std::string& serviceType) const;

private:
    // Defined in the .cpp, which works because the calls to it are there too. A call from another
    // source file would find no body to instantiate and fail to link.
    template <class Answer, class Data>
    Request<Answer> Post(const char* path, const Data& data) const;

    // The helpers of the services whose proof is a single text; the path tells the server which
    // service it is.
    Request<UserServiceData> LinkService(const char* path, const std::string& code) const;
    Request<ServiceAuthResponseData> ServiceAuth(const char* path, const std::string& code,
                                                 const std::string& previousToken,
                                                 bool useTwoStepRegistration) const;

    std::string _baseUrl;
    std::int16_t _applicationId;
    // Set up in the constructor and not changed afterwards.
    Headers _headers;
    // Empty until SetToken is called, and sent like that if a request is made earlier.
    std::string _token;
};

}  // namespace sdk
