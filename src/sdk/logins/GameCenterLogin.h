#pragma once

#include <functional>
#include <memory>
#include <optional>
#include <string>

#include "engine/scene/Component.h"
#include "sdk/logins/GameCenterCredentials.h"
#include "sdk/logins/LoginServiceController.h"

namespace sdk {

struct GameCenterError {
    std::int64_t code = 0;
    std::string description;
    bool isNetworkError = false;
};

enum class IdentityMethod { Current, Deprecated };

// The kit of a phone. It answers by the messages OnIdentitySuccess and OnIdentityError of a scene
// object, whose texts only it can read.
class IGameCenter {
public:
    virtual ~IGameCenter() = default;
    virtual bool IsAuthenticated() const = 0;
    virtual std::string GetUserName() const = 0;
    virtual void GenerateIdentity(IdentityMethod method, const std::string& objectName) = 0;
    virtual GameCenterSignature ParseIdentity(const std::string& text) const = 0;
    virtual GameCenterError ParseError(const std::string& text) const = 0;
};

class GameCenterIdentityReceiver : public engine::Component {
    REFLECTED(engine::Component)
    engine::Event<std::string> IdentitySuccess;
    engine::Event<std::string> IdentityError;

    void OnIdentitySuccess(std::string identity) { IdentitySuccess(identity); }
    void OnIdentityError(std::string error) { IdentityError(error); }
};

struct GameCenterCredentialsResponse {
    SocialTokenResponseStatus status = SocialTokenResponseStatus::Success;
    GameCenterCredentials credentials;
    std::int64_t errorCode = 0;
    std::string error;
};

class IGameCenterLoginService {
public:
    virtual ~IGameCenterLoginService() = default;
    virtual Promise<GameCenterCredentialsResponse> Login() = 0;
};

// There is no token: the player's identity is signed, in the new way and in the old one. The old
// one may fail.
class GameCenterLoginService : public IGameCenterLoginService {
public:
    explicit GameCenterLoginService(std::shared_ptr<IGameCenter> gameCenter)
        : gameCenter(std::move(gameCenter)) {}

    Promise<GameCenterCredentialsResponse> Login() override;

private:
    std::shared_ptr<IGameCenter> gameCenter;
};

// No platform offers it so far.
class GameCenterLoginServiceController : public LoginServiceController {
public:
    GameCenterLoginServiceController(OverlayController& overlay,
                                     std::shared_ptr<IGameCenter> gameCenter)
        : LoginServiceController(overlay),
          gameCenter(gameCenter),
          _gameCenterLoginService(std::make_unique<GameCenterLoginService>(gameCenter)) {}

    std::string GetServiceType() const override;
    Promise<SocialTokenResponse> GetLinkToken() override;
    ServerRequestPtr<ServiceAuthResponseData> Auth(const std::string& linkToken) override;
    ServerRequestPtr<UserServiceData> LinkService(const std::string& linkToken) override;
    bool IsAvailable() const override { return gameCenter->IsAuthenticated(); }

private:
    std::shared_ptr<IGameCenter> gameCenter;
    std::unique_ptr<IGameCenterLoginService> _gameCenterLoginService;
};

}  // namespace sdk
