#pragma once

#include <string>

#include "server/account/Users.h"

namespace server {

// Somebody has shown who they are. A guest who has no account by now becomes this one, and keeps
// what they are to the games.
struct SignIn {
    std::string email;       // or empty
    std::string linkToken;   // a service that comes along; or empty
    std::string leftToken;   // of the account that was there before
    bool mustAgree = false;  // before a guest becomes somebody, they are asked

    engine::Json Finish(engine::Database& book) const;

    // A token for an identity that nobody has yet.
    static std::string KeepIdentity(engine::Database& book, const ServiceIdentity& identity);
};

}  // namespace server
