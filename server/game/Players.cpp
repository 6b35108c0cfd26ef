#include "server/game/Players.h"

#include "engine/base/Crypto.h"
#include "engine/base/Format.h"
#include "engine/base/Text.h"

namespace server {

using engine::Json;

Players::Players(engine::Database& book) : book(book) {
    book.Make(
        "CREATE TABLE IF NOT EXISTS players (id INTEGER PRIMARY KEY AUTOINCREMENT,"
        "    token TEXT UNIQUE, user INTEGER, state TEXT, date INTEGER);"
        "CREATE TABLE IF NOT EXISTS player_devices (device TEXT PRIMARY KEY, player INTEGER);"
        "CREATE TABLE IF NOT EXISTS player_sessions (session TEXT PRIMARY KEY, player INTEGER);"
        "CREATE TABLE IF NOT EXISTS player_orders (id TEXT PRIMARY KEY, player INTEGER);"
        "CREATE TABLE IF NOT EXISTS player_visits (player INTEGER PRIMARY KEY, last INTEGER,"
        "    back INTEGER, days_away INTEGER);"
        "CREATE TABLE IF NOT EXISTS player_languages (player INTEGER PRIMARY KEY, language TEXT);"
        "CREATE INDEX IF NOT EXISTS player_sessions_by_player ON player_sessions (player);"
        "CREATE INDEX IF NOT EXISTS players_by_user ON players (user);");
}

std::optional<Player> Players::Find(const std::string& condition, const Json& value) {
    const Json row = book.First("SELECT * FROM players WHERE " + condition, {value});
    if (row.IsNull()) {
        return std::nullopt;
    }
    return Player{row["id"].Whole(), row["token"].Text(), row["user"].Whole(), row["state"].Text(),
                  row["date"].Whole()};
}

std::optional<Player> Players::WithId(std::int64_t id) {
    return Find("id = ?", id);
}

std::optional<Player> Players::WithToken(const std::string& token) {
    return Find("token = ?", token);
}

std::optional<Player> Players::WithSession(const std::string& session) {
    return Find("id = (SELECT player FROM player_sessions WHERE session = ?)", session);
}

std::optional<Player> Players::OfDevice(const std::string& device) {
    return Find("id = (SELECT player FROM player_devices WHERE device = ?)", device);
}

std::optional<Player> Players::OfUser(std::int64_t user) {
    return Find("user = ?", user);
}

std::optional<Player> Players::WhoPaidFor(const std::string& order) {
    return Find("id = (SELECT player FROM player_orders WHERE id = ?)", order);
}

Player Players::Add() {
    Player player;
    player.token = engine::Crypto::NewSecret();
    book.Run("INSERT INTO players (token, user, state, date) VALUES (?, 0, '', 0)", {player.token});
    player.id = book.LastId();
    return player;
}

void Players::Save(const Player& player) {
    book.Run("UPDATE players SET user = ?, state = ?, date = ? WHERE id = ?",
             {player.user, player.state, player.date, player.id});
}

void Players::Remove(const Player& player) {
    book.Run("DELETE FROM players WHERE id = ?", {player.id});
    for (const char* table : {"player_devices", "player_sessions", "player_orders", "player_visits",
                              "player_languages"}) {
        book.Run(engine::Format("DELETE FROM {0} WHERE player = ?", table), {player.id});
    }
}

void Players::MoveDevice(const std::string& device, const Player& player) {
    book.Run("INSERT OR REPLACE INTO player_devices VALUES (?, ?)", {device, player.id});
}

std::string Players::OpenSession(const Player& player) {
    const std::string session = engine::Crypto::NewSecret();
    book.Run("INSERT INTO player_sessions VALUES (?, ?)", {session, player.id});
    // Of a game that is killed nobody hears any more.
    book.Run(
        "DELETE FROM player_sessions WHERE player = ?1 AND rowid NOT IN"
        " (SELECT rowid FROM player_sessions WHERE player = ?1 ORDER BY rowid DESC LIMIT 10)",
        {player.id});
    return session;
}

void Players::AddOrder(const std::string& order, const Player& player) {
    book.Run("INSERT INTO player_orders VALUES (?, ?)", {order, player.id});
}

void Players::SetLanguage(const Player& player, const std::string& language) {
    if (!language.empty()) {  // a park that was left behind comes home without one
        book.Run("INSERT OR REPLACE INTO player_languages VALUES (?, ?)",
                 {player.id, engine::Upper(language)});
    }
}

std::string Players::LanguageOf(const Player& player) {
    return book
        .First("SELECT language FROM player_languages WHERE player = ?", {player.id})["language"]
        .Text();
}

void Players::Inherit(const Player& guest, const Player& heir) {
    book.Run("UPDATE player_orders SET player = ? WHERE player = ?", {heir.id, guest.id});
}

void Players::TakeOver(const Json& accounts) {
    for (const Json& account : accounts.GetItems()) {
        book.Run("INSERT OR IGNORE INTO players VALUES (?, ?, 0, ?, ?)",
                 {account["id"].Whole(), account["token"], account["state"].Text(),
                  account["date"].Whole()});
        const Player player{.id = account["id"].Whole()};
        for (const Json& device : account["devices"].GetItems()) {
            MoveDevice(device.Text(), player);
        }
        for (const Json& order : account["orders"].GetItems()) {
            book.Run("INSERT OR IGNORE INTO player_orders VALUES (?, ?)", {order, player.id});
        }
    }
}

}  // namespace server
