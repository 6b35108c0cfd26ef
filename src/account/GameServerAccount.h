#pragma once

#include <memory>
#include <string>

#include "account/SaveRequest.h"
#include "net/gameserver/IGameServerCredentials.h"

namespace account {

enum class AccountLinkingState {
    NotLinked,
    Linking,  // a login is on its way
    Linked
};

// Who the player is to the game server.
class GameServerAccount : public net::IGameServerCredentials {
public:
    GameServerAccount(std::string id, std::string token, std::string session);

    AccountLinkingState LinkingState;
    std::string Id;
    std::string Token;     // lets the player log in again, for years
    std::string Session;   // of this run, never stored
    std::string SaveDate;  // of the server's save; empty until it was compared with the local one
    bool IsNew = false;    // the server has just made it

    // One save is on its way at a time. The newest of those asked for meanwhile waits.
    std::shared_ptr<SaveRequest> InProgressSaveRequestBody;
    std::shared_ptr<SaveRequest> DelayedSaveRequestBody;

    void StartLinking() { LinkingState = AccountLinkingState::Linking; }
    void SetLinked(std::string session);
    void Unlink() { LinkingState = AccountLinkingState::NotLinked; }
    void UpdateSessionId(std::string session) { Session = std::move(session); }
    bool IsSynchronized() const { return !SaveDate.empty(); }

    bool IsAuthorized(net::GameServerAuthType type) const override;
    std::string GetAuthorizationString(net::GameServerAuthType type) const override;
    void Refuse(const std::string& authorization) override;
};

}  // namespace account
