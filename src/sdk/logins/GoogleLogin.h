#pragma once

#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "sdk/logins/LoginServiceController.h"

namespace sdk {

enum class GoogleSignInStatus {
    SuccessCached = -1,
    Success = 0,
    NetworkError = 7,
    Canceled = 16
    // Others are failures of a number.
};

struct GoogleSignInConfiguration {
    std::string webClientId;
    bool requestAuthCode = true;  // one for our server; nothing else is wanted
    std::vector<std::string> additionalScopes;
};

// The player is choosing an account.
class IGoogleSignInFuture {
public:
    virtual ~IGoogleSignInFuture() = default;
    virtual bool IsPending() const = 0;
    virtual GoogleSignInStatus Status() const = 0;
    virtual std::string DisplayName() const = 0;
    virtual std::string AuthCode() const = 0;
    virtual void Dispose() = 0;  // gives it up
};

// The kit of a phone. A build for one sets Make before the game starts.
class IGoogleSignInClient {
public:
    static inline std::function<std::unique_ptr<IGoogleSignInClient>()> Make;

    virtual ~IGoogleSignInClient() = default;
    virtual bool IsConfigured() const = 0;  // once in a process
    virtual void Configure(const GoogleSignInConfiguration& configuration) = 0;
    virtual void SignOut() = 0;
    virtual std::shared_ptr<IGoogleSignInFuture> SignIn() = 0;
};

class IGoogleSignInService {
public:
    virtual ~IGoogleSignInService() = default;
    virtual Promise<SocialTokenResponse> Login() = 0;
};

// Lets the player choose an account each time.
class GoogleSignInService : public IGoogleSignInService {
public:
    GoogleSignInService(std::unique_ptr<IGoogleSignInClient> client,
                        const std::string& webClientId);

    Promise<SocialTokenResponse> Login() override;

private:
    std::shared_ptr<IGoogleSignInClient> client;
};

class GoogleLoginServiceController : public LoginServiceController {
public:
    GoogleLoginServiceController(OverlayController& overlay,
                                 std::unique_ptr<IGoogleSignInService> service)
        : LoginServiceController(overlay), _googleSignInService(std::move(service)) {}

    std::string GetServiceType() const override;
    Promise<SocialTokenResponse> GetLinkToken() override;
    ServerRequestPtr<ServiceAuthResponseData> Auth(const std::string& linkToken) override;
    ServerRequestPtr<UserServiceData> LinkService(const std::string& linkToken) override;

private:
    std::unique_ptr<IGoogleSignInService> _googleSignInService;
};

}  // namespace sdk
