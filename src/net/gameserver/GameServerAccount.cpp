#include "net/gameserver/GameServerAccount.h"

namespace net {

GameServerAccount::GameServerAccount(std::string id, std::string token, std::string session)
    : LinkingState(session.empty() ? AccountLinkingState::NotLinked : AccountLinkingState::Linked),
      Id(std::move(id)),
      Token(std::move(token)),
      Session(std::move(session)) {}

void GameServerAccount::SetLinked(std::string session) {
    Session = std::move(session);
    LinkingState = AccountLinkingState::Linked;
}

bool GameServerAccount::IsAuthorized(GameServerAuthType type) const {
    switch (type) {
        case GameServerAuthType::Session:
            return !Session.empty();
        case GameServerAuthType::Bearer:
            return !Token.empty();
        // Awaits FacebookActions: Facebook, when the player is logged in there.
        default:
            return false;
    }
}

std::string GameServerAccount::GetAuthorizationString(GameServerAuthType type) const {
    switch (type) {
        case GameServerAuthType::Session:
            return "Session " + Session;
        case GameServerAuthType::Bearer:
            return "Bearer " + Token;
        // Awaits FacebookActions: "Facebook " and the player's access token there.
        default:
            return "";
    }
}

// Another login may have brought a new session in the meantime.
void GameServerAccount::Refuse(const std::string& authorization) {
    if (authorization == GetAuthorizationString(GameServerAuthType::Session)) {
        Session.clear();
        Unlink();
    }
}

}  // namespace net
