#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/base/Database.h"
#include "server/Web.h"
#include "server/account/Users.h"
#include "server/game/Players.h"
#include "server/town/Town.h"

namespace server {

// Who has signed in to one of the services. There are no passwords: whoever says that they are Anna
// is Anna.
class People {
public:
    explicit People(engine::Database& book);

    std::string LogIn(const std::string& service, const std::string& name);  // a token
    std::optional<ServiceIdentity> WithToken(const std::string& token);
    ServiceIdentity DemandSender(const WebRequest& request);  // the token stands in the header

    // In the friends' network everybody is a friend of everybody, and some of the town are too.
    static constexpr const char* FriendsNetwork = "facebook";
    engine::Json::Items FriendsOf(const ServiceIdentity& one);  // everybody else who was there
    std::vector<const Town::Neighbour*> NeighboursOf(const ServiceIdentity& one);
    void Invite(const ServiceIdentity& one, const Town::Neighbour& neighbour);  // and they come

    // As whom they play, to the game server; the last one counts.
    void SetPlayer(const std::string& person, std::int64_t player);
    std::int64_t PlayerOf(const std::string& person);  // 0: nobody knows
    std::optional<ServiceIdentity> PlayedBy(std::int64_t player);
    // A guest has signed in: what friends send them comes to this player, whichever game they have.
    void Inherit(const Player& guest, const Player& heir);

private:
    std::optional<ServiceIdentity> Find(const std::string& condition, const engine::Json& value);

    engine::Database& book;
};

}  // namespace server
