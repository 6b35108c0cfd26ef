#pragma once

#include <optional>
#include <string>

#include "engine/base/Database.h"

namespace server {

// Who plays, to the game server.
struct Player {
    std::int64_t id = 0;
    std::string token;      // lets the game log in again
    std::int64_t user = 0;  // whose account of the maker it is; 0: nobody has come with one yet
    std::string state;      // the save, in JSON; empty before the first
    std::int64_t date = 0;  // of the save; each has a later one
};

// All players: where they play, what they have saved, and what they have paid for.
class Players {
public:
    explicit Players(engine::Database& book);

    // Null when there is none.
    std::optional<Player> WithId(std::int64_t id);
    std::optional<Player> WithToken(const std::string& token);
    std::optional<Player> WithSession(const std::string& session);
    std::optional<Player> OfDevice(const std::string& device);
    std::optional<Player> OfUser(std::int64_t user);
    std::optional<Player> WhoPaidFor(const std::string& order);

    Player Add();
    void Save(const Player& player);
    void Remove(const Player& player);

    void MoveDevice(const std::string& device, const Player& player);
    std::string OpenSession(const Player& player);
    void AddOrder(const std::string& order, const Player& player);

    // "DE", "ZH_CN"; empty: nobody knows.
    void SetLanguage(const Player& player, const std::string& language);
    std::string LanguageOf(const Player& player);

    // A guest has signed in: what they have paid for is this player's.
    void Inherit(const Player& guest, const Player& heir);

    // Players of older servers lie in JSON.
    void TakeOver(const engine::Json& accounts);

private:
    std::optional<Player> Find(const std::string& condition, const engine::Json& value);

    engine::Database& book;
};

}  // namespace server
