#include "server/social/People.h"

#include "engine/base/Crypto.h"
#include "server/Command.h"

namespace server {

using engine::Json;

People::People(engine::Database& book) : book(book) {
    book.Make(
        "CREATE TABLE IF NOT EXISTS people (id INTEGER PRIMARY KEY AUTOINCREMENT, service TEXT,"
        "    name TEXT, UNIQUE (service, name));"
        "CREATE TABLE IF NOT EXISTS people_tokens (token TEXT PRIMARY KEY, person INTEGER);"
        "CREATE TABLE IF NOT EXISTS people_players (person INTEGER PRIMARY KEY, player INTEGER);"
        "CREATE TABLE IF NOT EXISTS people_invited (person INTEGER, neighbour INTEGER,"
        "    UNIQUE (person, neighbour));");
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

std::optional<ServiceIdentity> People::Find(const std::string& condition, const Json& value) {
    const Json row = book.First("SELECT * FROM people WHERE id = " + condition, {value});
    if (row.IsNull()) {
        return std::nullopt;
    }
    return ServiceIdentity{row["service"].Text(), row["id"].Text(), row["name"].Text()};
}

std::optional<ServiceIdentity> People::WithToken(const std::string& token) {
    return Find("(SELECT person FROM people_tokens WHERE token = ?)", token);
}

ServiceIdentity People::DemandSender(const WebRequest& request) {
    const std::string authorization = request.Header("authorization");
    const auto person = WithToken(authorization.substr(authorization.find(' ') + 1));
    if (!person) {
        throw Refusal(190, "the token is worth nothing");
    }
    return *person;
}

// --- friends

Json::Items People::FriendsOf(const ServiceIdentity& one) {
    return book.Ask("SELECT id, name FROM people WHERE service = ? AND id <> ?",
                    {one.type, one.id});
}

std::vector<const Town::Neighbour*> People::NeighboursOf(const ServiceIdentity& one) {
    if (one.type != FriendsNetwork) {
        return {};
    }
    std::vector<const Town::Neighbour*> friends = Town::Get().Friends();
    for (const Json& row :
         book.Ask("SELECT neighbour FROM people_invited WHERE person = ?", {one.id})) {
        if (const Town::Neighbour* invited = Town::Get().WithId(row["neighbour"].Whole())) {
            friends.push_back(invited);
        }
    }
    return friends;
}

void People::Invite(const ServiceIdentity& one, const Town::Neighbour& neighbour) {
    if (!neighbour.isFriend) {
        book.Run("INSERT OR IGNORE INTO people_invited VALUES (?, ?)", {one.id, neighbour.id});
    }
}

// --- as whom they play

void People::SetPlayer(const std::string& person, std::int64_t player) {
    book.Run(
        "INSERT OR REPLACE INTO people_players SELECT id, ? FROM people WHERE id = ?"
        " AND service = ?",
        {player, person, FriendsNetwork});
}

std::int64_t People::PlayerOf(const std::string& person) {
    return book.First("SELECT player FROM people_players WHERE person = ?", {person})["player"]
        .Whole();
}

std::optional<ServiceIdentity> People::PlayedBy(std::int64_t player) {
    return Find("(SELECT max(person) FROM people_players WHERE player = ?)", player);
}

void People::Inherit(const Player& guest, const Player& heir) {
    book.Run("UPDATE people_players SET player = ? WHERE player = ?", {heir.id, guest.id});
}

}  // namespace server
