#pragma once

#include <optional>
#include <string>

#include "engine/base/Database.h"
#include "server/account/Users.h"

namespace server {

// Who has signed in to one of the services. There are no passwords: whoever says that they are Anna
// is Anna.
class People {
public:
    explicit People(engine::Database& book);

    std::string LogIn(const std::string& service, const std::string& name);  // a token
    std::optional<ServiceIdentity> WithToken(const std::string& token);
    engine::Json::Items FriendsOf(const ServiceIdentity& one);  // everybody else who was there

private:
    engine::Database& book;
};

}  // namespace server
