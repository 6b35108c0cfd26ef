#include "server/social/People.h"

#include "engine/base/Crypto.h"

namespace server {

using engine::Json;

People::People(engine::Database& book) : book(book) {
    book.Make(
        "CREATE TABLE IF NOT EXISTS people (id INTEGER PRIMARY KEY AUTOINCREMENT, service TEXT,"
        "    name TEXT, UNIQUE (service, name));"
        "CREATE TABLE IF NOT EXISTS people_tokens (token TEXT PRIMARY KEY, person INTEGER);");
}

std::string People::LogIn(const std::string& service, const std::string& name) {
    book.Run("INSERT OR IGNORE INTO people (service, name) VALUES (?, ?)", {service, name});
    const std::string token = engine::Crypto::NewSecret();
    book.Run(
        "INSERT INTO people_tokens VALUES (?,"
        " (SELECT id FROM people WHERE service = ? AND name = ?))",
        {token, service, name});
    return token;
}

std::optional<ServiceIdentity> People::WithToken(const std::string& token) {
    const Json row = book.First(
        "SELECT * FROM people WHERE id = (SELECT person FROM people_tokens WHERE token = ?)",
        {token});
    if (row.IsNull()) {
        return std::nullopt;
    }
    return ServiceIdentity{row["service"].Text(), row["id"].Text(), row["name"].Text()};
}

Json::Items People::FriendsOf(const ServiceIdentity& one) {
    return book.Ask("SELECT id, name FROM people WHERE service = ? AND id <> ?",
                    {one.type, one.id});
}

}  // namespace server
