#pragma once

#include <functional>
#include <memory>
#include <optional>
#include <string>

#include "engine/scene/Component.h"
#include "sdk/logins/LoginServiceController.h"

namespace sdk {

struct AppleCredential {
    std::string user;
    std::optional<std::string> authorizationCode;  // of an Apple ID alone
};

struct AppleError {
    int code = 0;
    std::string localizedFailureReason;
    std::string localizedDescription;
};

// The kit of a phone, which answers only inside Update(). A build for one that has it sets Make
// before the game starts.
class IAppleAuthManager {
public:
    static inline std::function<std::unique_ptr<IAppleAuthManager>()> Make;

    virtual ~IAppleAuthManager() = default;
    virtual void Update() = 0;
    virtual void LoginWithAppleId(std::function<void(const AppleCredential&)> success,
                                  std::function<void(const AppleError&)> error) = 0;
};

// Gives the kit its turn in each step, as long as somebody signs in.
class AppleAuthManagerUpdater : public engine::Component {
    REFLECTED(engine::Component)
    std::shared_ptr<IAppleAuthManager> appleAuthManager;

    void EachStep() override;
};

class IAppleSignInService {
public:
    virtual ~IAppleSignInService() = default;
    virtual Promise<SocialTokenResponse> Login() = 0;
};

class AppleSignInService : public IAppleSignInService {
public:
    explicit AppleSignInService(std::unique_ptr<IAppleAuthManager> manager);

    Promise<SocialTokenResponse> Login() override;

private:
    std::shared_ptr<IAppleAuthManager> _appleAuthManager;
    engine::Ref<AppleAuthManagerUpdater> _updater;
};

class AppleLoginServiceController : public LoginServiceController {
public:
    AppleLoginServiceController(OverlayController& overlay,
                                std::unique_ptr<IAppleSignInService> service)
        : LoginServiceController(overlay), _appleSignInService(std::move(service)) {}

    std::string GetServiceType() const override;
    Promise<SocialTokenResponse> GetLinkToken() override { return _appleSignInService->Login(); }
    ServerRequestPtr<ServiceAuthResponseData> Auth(const std::string& linkToken) override;
    ServerRequestPtr<UserServiceData> LinkService(const std::string& linkToken) override;

private:
    std::unique_ptr<IAppleSignInService> _appleSignInService;
};

}  // namespace sdk
