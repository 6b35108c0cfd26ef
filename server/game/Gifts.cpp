#include "server/game/Gifts.h"

#include "engine/base/Clock.h"

namespace server {

using engine::Json;

Gifts::Gifts(engine::Database& book) : book(book) {
    book.Make(
        "CREATE TABLE IF NOT EXISTS player_gifts (id INTEGER PRIMARY KEY AUTOINCREMENT,"
        "    sender INTEGER, player INTEGER, type INTEGER, request INTEGER, message TEXT,"
        "    amount INTEGER, date INTEGER);"
        "CREATE INDEX IF NOT EXISTS gifts_by_player ON player_gifts (player);");
}

std::int64_t Gifts::Send(std::int64_t from, const Player& to, const Kind& kind, std::int64_t amount,
                         std::int64_t when) {
    book.Run(
        "INSERT INTO player_gifts (sender, player, type, request, message, amount)"
        " VALUES (?, ?, ?, ?, ?, ?)",
        {from, to.id, kind.type, std::int64_t{kind.isRequest}, kind.message, amount});
    // In milliseconds, and no two are alike: by its date the game knows each again.
    const std::int64_t id = book.LastId();
    book.Run("UPDATE player_gifts SET date = ? WHERE id = ?", {when * 1000 + id % 1000, id});
    return id;
}

bool Gifts::HasManyLetters(const Player& player, std::int64_t from) {
    constexpr std::int64_t Many = 20;
    return book.First(
                   "SELECT count(*) AS number FROM player_gifts WHERE player = ? AND sender = ?"
                   " AND message != ''",
                   {player.id, from})["number"]
               .Whole() >= Many;
}

void Gifts::TakeBack(std::int64_t number) {
    book.Run("DELETE FROM player_gifts WHERE id = ?", {number});
}

static std::int64_t EndOfThisSecond() {
    return engine::Clock::Now() * 1000 + 999;
}

// Nothing is on its way for two days: what seems to be was sent before somebody put the clock back.
static void BringNearer(engine::Database& book, const Player& player) {
    constexpr std::int64_t Longest = 2 * engine::Clock::Day;
    const std::int64_t now = engine::Clock::Now();
    book.Run("UPDATE player_gifts SET date = ? + id % 1000 WHERE player = ? AND date > ?",
             {now * 1000, player.id, (now + Longest) * 1000});
}

Json::Items Gifts::WaitingFor(const Player& player) {
    BringNearer(book, player);
    return book.Ask(
        "SELECT * FROM player_gifts WHERE id IN (SELECT min(id) FROM player_gifts"
        " WHERE player = ? AND date <= ? GROUP BY sender, type, request, message) ORDER BY date",
        {player.id, EndOfThisSecond()});
}

bool Gifts::Take(const Player& player, std::int64_t from, const Kind& kind) {
    const Json oldest = book.First(
        "SELECT id FROM player_gifts WHERE player = ? AND sender = ? AND type = ? AND request = ?"
        " AND message = ? AND date <= ? ORDER BY id",
        {player.id, from, kind.type, std::int64_t{kind.isRequest}, kind.message,
         EndOfThisSecond()});
    if (oldest.IsNull()) {
        return false;
    }
    book.Run("DELETE FROM player_gifts WHERE id = ?", {oldest["id"]});
    return true;
}

void Gifts::Inherit(const Player& guest, const Player& heir) {
    book.Run("UPDATE player_gifts SET player = ? WHERE player = ? AND sender != ?",
             {heir.id, guest.id, heir.id});
    book.Run("UPDATE player_gifts SET sender = ? WHERE sender = ? AND player != ?",
             {heir.id, guest.id, heir.id});
}

}  // namespace server
