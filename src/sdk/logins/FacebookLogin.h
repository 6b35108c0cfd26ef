#pragma once

#include <memory>

#include "sdk/logins/LoginServiceController.h"

namespace sdk {

class IKorvaneIdOverlay;
class IInternalOverlayListener;

// The game has a session of its own there, so it is asked to sign in.
class FacebookLoginServiceController : public LoginServiceController {
public:
    using LoginServiceController::LoginServiceController;

    std::string GetServiceType() const override;
    Promise<SocialTokenResponse> GetLinkToken() override;
    ServerRequestPtr<ServiceAuthResponseData> Auth(const std::string& linkToken) override;
    ServerRequestPtr<UserServiceData> LinkService(const std::string& linkToken) override;
    void SignOut() override;
};

// Has the game sign in, and again when there was no connection.
Promise<SocialTokenResponse> FacebookTokenRequestController(
    IKorvaneIdOverlay& overlay, std::shared_ptr<IInternalOverlayListener> listener);

}  // namespace sdk
