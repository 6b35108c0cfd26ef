#pragma once

#include <memory>
#include <string>

#include "sdk/logins/SocialTokenResponse.h"
#include "sdk/requests/Promise.h"

namespace sdk {

// The game signs the player in to Facebook and answers through it, once.
class IFacebookTokenCallback {
public:
    virtual ~IFacebookTokenCallback() = default;
    virtual void SendToken(const std::string& token) = 0;
    virtual void SendCancelled() = 0;
    virtual void SendError() = 0;  // there is no connection
};

class FacebookTokenPromise : public Promise<SocialTokenResponse>, public IFacebookTokenCallback {
public:
    void SendToken(const std::string& token) override {
        Resolve(SocialTokenResponse::CreateSuccessfulResponse(token));
    }
    void SendCancelled() override { Resolve(SocialTokenResponse::CreateCanceledResponse()); }
    void SendError() override { Resolve(SocialTokenResponse::CreateNetworkErrorResponse()); }
};

}  // namespace sdk
