#pragma once

#include <string>

#include "sdk/account/AccountAnswers.h"
#include "sdk/logins/SocialTokenResponse.h"
#include "sdk/requests/ServerRequest.h"

namespace sdk {

// A service that players can sign in with.
class ILoginServiceController {
public:
    virtual ~ILoginServiceController() = default;
    virtual std::string GetServiceType() const = 0;

    // The service's own window asks the player who they are.
    virtual Promise<SocialTokenResponse> GetLinkToken() = 0;

    // What to ask the server of accounts with that token.
    virtual ServerRequestPtr<ServiceAuthResponseData> Auth(const std::string& linkToken) = 0;
    virtual ServerRequestPtr<UserServiceData> LinkService(const std::string& linkToken) = 0;
    virtual ServerRequestPtr<engine::Json> UnlinkService(const std::string& id) = 0;

    virtual void SignOut() {}
    virtual bool IsAvailable() const { return true; }
};

}  // namespace sdk
