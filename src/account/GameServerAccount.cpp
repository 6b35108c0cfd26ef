#include "account/GameServerAccount.h"

#include "account/FacebookActions.h"

namespace account {

GameServerAccount::GameServerAccount(std::string id, std::string token, std::string session)
    : LinkingState(session.empty() ? AccountLinkingState::NotLinked : AccountLinkingState::Linked),
      Id(std::move(id)),
      Token(std::move(token)),
      Session(std::move(session)) {}

void GameServerAccount::SetLinked(std::string session) {
    Session = std::move(session);
    LinkingState = AccountLinkingState::Linked;
}

bool GameServerAccount::IsAuthorized(net::GameServerAuthType type) const {
    switch (type) {
        case net::GameServerAuthType::Session:
            return !Session.empty();
        case net::GameServerAuthType::Bearer:
            return !Token.empty();
        case net::GameServerAuthType::Facebook:
            return FacebookActions::IsFacebookLoggedIn();
        default:
            return false;
    }
}

std::string GameServerAccount::GetAuthorizationString(net::GameServerAuthType type) const {
    switch (type) {
        case net::GameServerAuthType::Session:
            return "Session " + Session;
        case net::GameServerAuthType::Bearer:
            return "Bearer " + Token;
        case net::GameServerAuthType::Facebook:
            return "Facebook " + FacebookActions::GetAccessToken();
        default:
            return "";
    }
}

// Another login may have brought a new session in the meantime.
void GameServerAccount::Refuse(const std::string& authorization) {
    if (authorization == GetAuthorizationString(net::GameServerAuthType::Session)) {
        Session.clear();
        Unlink();
    }
}

}  // namespace account
