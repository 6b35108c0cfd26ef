#pragma once

#include <optional>
#include <string>

#include "engine/base/Database.h"

namespace server {

// Somebody with an account of the maker, whichever of its games they play.
struct User {
    std::int64_t id = 0;
    std::string email;  // empty: a guest, or one who came by a service
    bool isRegistered = false;
    std::int64_t created = 0;  // seconds since 1970
    std::int64_t seen = 0;
    std::int64_t seconds = 0;  // played, in so many sessions
    std::int64_t sessions = 0;
};

// Who they are at a service that they may sign in with.
struct ServiceIdentity {
    std::string type;  // "facebook"
    std::string id;
    std::string name;
};

// All users, and what lets them in.
class Users {
public:
    explicit Users(engine::Database& book);

    // Null when there is none.
    std::optional<User> WithId(std::int64_t id);
    std::optional<User> WithToken(const std::string& token);
    std::optional<User> WithEmail(const std::string& email);
    std::optional<User> With(const ServiceIdentity& identity);
    User Demand(const std::string& token);  // refuses whoever has none

    User AddGuest();
    void Save(const User& user);

    std::string NewToken(const User& user);
    void DropToken(const std::string& token);
    void DropTokens(const User& user);  // on all devices
    bool IsDropped(const std::string& token);

    // Gives back how the client calls it.
    engine::Json Link(const User& user, const ServiceIdentity& identity);
    void Unlink(const User& user, std::int64_t link);

    // What the client is told: all of the user, under a token.
    engine::Json Describe(const User& user, const std::string& token);

private:
    std::optional<User> Find(const std::string& condition, const engine::Json::Items& values);

    engine::Database& book;
};

}  // namespace server
