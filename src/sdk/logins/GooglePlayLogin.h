/*
 * Declares the sign-in with Google Play Games in three layers: the communicator talks to the
 * platform, the service turns its statuses into answers, and the controller connects these to the
 * overlay and the accounts server.
 */
#pragma once

#include <functional>
#include <memory>
#include <string>

#include "sdk/logins/LoginServiceController.h"

namespace sdk {

// The values count up from 0, and ReadGooglePlayAnswer reports them as error codes, Failed being
// 7. A new status in the middle would change the codes after it.
enum class GooglePlaySignInStatus {
    Success,
    UiSignInRequired,
    DeveloperError,
    NetworkError,
    InternalError,
    Canceled,
    AlreadyInProgress,
    Failed,
    NotAuthenticated
};

// The platform's games service. Whoever has one sets Make before the game starts.
class IGooglePlayGamesCommunicator {
public:
    // While this is empty, AddGooglePlay leaves the service out and only logs a message.
    static inline std::function<std::unique_ptr<IGooglePlayGamesCommunicator>()> Make;

    virtual ~IGooglePlayGamesCommunicator() = default;
    virtual bool IsAuthenticated() const = 0;
    virtual void SignOut() = 0;
    virtual void Authenticate(std::function<void(GooglePlaySignInStatus)> callback) = 0;
    // Read once Authenticate has reported Success; the code is the token that the accounts server
    // gets.
    virtual std::string GetServerAuthCode() const = 0;
    virtual std::string GetUserId() const = 0;
};

class IGooglePlayLoginService {
public:
    virtual ~IGooglePlayLoginService() = default;
    virtual Promise<SocialTokenResponse> Login() = 0;
    virtual void SignOut() = 0;
};

class GooglePlayLoginService : public IGooglePlayLoginService {
public:
    explicit GooglePlayLoginService(std::unique_ptr<IGooglePlayGamesCommunicator> communicator)
        : _communicator(std::move(communicator)) {}

    Promise<SocialTokenResponse> Login() override;
    void SignOut() override;

private:
    // Comes in as a unique pointer and is shared only so that the callback of Login can watch it
    // weakly.
    std::shared_ptr<IGooglePlayGamesCommunicator> _communicator;
};

class GooglePlayLoginServiceController : public LoginServiceController {
public:
    GooglePlayLoginServiceController(OverlayController& overlay,
                                     std::unique_ptr<IGooglePlayLoginService> service)
        : LoginServiceController(overlay), _googlePlayLoginService(std::move(service)) {}

    std::string GetServiceType() const override;
    Promise<SocialTokenResponse> GetLinkToken() override;
    ServerRequestPtr<ServiceAuthResponseData> Auth(const std::string& linkToken) override;
    ServerRequestPtr<UserServiceData> LinkService(const std::string& linkToken) override;
    void SignOut() override;

private:
    std::unique_ptr<IGooglePlayLoginService> _googlePlayLoginService;
};

}  // namespace sdk
