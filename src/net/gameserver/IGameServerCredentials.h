#pragma once

#include <string>

namespace net {

enum class GameServerAuthType { Device, Facebook, Bearer, Session };

// Whoever can say to the game server who is asking.
class IGameServerCredentials {
public:
    virtual ~IGameServerCredentials() = default;

    virtual bool IsAuthorized(GameServerAuthType type) const = 0;
    virtual std::string GetAuthorizationString(
        GameServerAuthType type) const = 0;  // "Session 1a2b"

    // The server no longer knows what was said.
    virtual void Refuse(const std::string& /*authorization*/) {}
};

}  // namespace net
