#include "server/account/Users.h"

#include "engine/base/Clock.h"
#include "engine/base/Crypto.h"
#include "sdk/requests/ErrorCodes.h"
#include "server/Command.h"

namespace server {

using engine::Json;

Users::Users(engine::Database& book) : book(book) {
    book.Make(
        "CREATE TABLE IF NOT EXISTS users (id INTEGER PRIMARY KEY AUTOINCREMENT, email TEXT UNIQUE,"
        "    registered INTEGER, created INTEGER, seen INTEGER, seconds INTEGER, sessions INTEGER);"
        "CREATE TABLE IF NOT EXISTS user_tokens (token TEXT PRIMARY KEY, user INTEGER);"
        "CREATE TABLE IF NOT EXISTS user_services (id INTEGER PRIMARY KEY AUTOINCREMENT,"
        "    user INTEGER, type TEXT, identity TEXT, name TEXT, UNIQUE (type, identity));");
}

std::optional<User> Users::Find(const std::string& condition, const Json::Items& values) {
    const Json row = book.First("SELECT * FROM users WHERE " + condition, values);
    if (row.IsNull()) {
        return std::nullopt;
    }
    return User{row["id"].Whole(),      row["email"].Text(), row["registered"].Bool(),
                row["created"].Whole(), row["seen"].Whole(), row["seconds"].Whole(),
                row["sessions"].Whole()};
}

std::optional<User> Users::WithId(std::int64_t id) {
    return Find("id = ?", {id});
}

std::optional<User> Users::WithToken(const std::string& token) {
    return Find("id = (SELECT user FROM user_tokens WHERE token = ?)", {token});
}

std::optional<User> Users::WithEmail(const std::string& email) {
    return Find("email = ?", {email});
}

std::optional<User> Users::With(const ServiceIdentity& identity) {
    return Find("id = (SELECT user FROM user_services WHERE type = ? AND identity = ?)",
                {identity.type, identity.id});
}

User Users::Demand(const std::string& token) {
    const std::optional<User> user = WithToken(token);
    if (!user) {
        throw Refusal(sdk::ErrorCodes::ERROR_INVALID_OR_EXPIRED_TOKEN, "nobody has this token");
    }
    return *user;
}

User Users::AddGuest() {
    const std::int64_t now = engine::Clock::Now();
    book.Run(
        "INSERT INTO users (registered, created, seen, seconds, sessions) VALUES (0, ?, ?, 0, 0)",
        {now, now});
    return *WithId(book.LastId());
}

void Users::Save(const User& user) {
    book.Run(
        "UPDATE users SET email = ?, registered = ?, seen = ?, seconds = ?, sessions = ? WHERE id "
        "= ?",
        {user.email.empty() ? Json() : Json(user.email), user.isRegistered, user.seen, user.seconds,
         user.sessions, user.id});
}

std::string Users::NewToken(const User& user) {
    const std::string token = engine::Crypto::NewSecret();
    book.Run("INSERT INTO user_tokens VALUES (?, ?)", {token, user.id});
    return token;
}

void Users::DropToken(const std::string& token) {
    book.Run("UPDATE user_tokens SET user = 0 WHERE token = ?", {token});
}

void Users::DropTokens(const User& user) {
    book.Run("UPDATE user_tokens SET user = 0 WHERE user = ?", {user.id});
}

bool Users::IsDropped(const std::string& token) {
    return !book.First("SELECT token FROM user_tokens WHERE token = ? AND user = 0", {token})
                .IsNull();
}

static Json DescribeLink(const Json& row) {
    return Json::Object({{"id", row["id"].Text()},
                         {"type", row["type"]},
                         {"name", row["name"]},
                         {"iid", row["identity"]}});
}

Json Users::Link(const User& user, const ServiceIdentity& identity) {
    book.Run(
        "INSERT OR REPLACE INTO user_services (user, type, identity, name) VALUES (?, ?, ?, ?)",
        {user.id, identity.type, identity.id, identity.name});
    return DescribeLink(book.First("SELECT * FROM user_services WHERE id = ?", {book.LastId()}));
}

void Users::Unlink(const User& user, std::int64_t link) {
    book.Run("DELETE FROM user_services WHERE user = ? AND id = ?", {user.id, link});
}

Json Users::Describe(const User& user, const std::string& token) {
    Json links = Json::List();
    for (const Json& row : book.Ask("SELECT * FROM user_services WHERE user = ?", {user.id})) {
        links.Add(DescribeLink(row));
    }
    return Json::Object({{"id", user.id},
                         {"uid", user.id},
                         {"tk", token},
                         {"cdate", user.created},
                         {"ldate", user.seen},
                         {"ses", user.sessions > 0 ? user.seconds / user.sessions : 0},
                         {"email", user.email},
                         {"apps", Json::List()},
                         {"links", links},
                         {"on", user.isRegistered}});
}

}  // namespace server
