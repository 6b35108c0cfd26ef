#include "server/game/GivenLives.h"

#include <algorithm>

#include "engine/base/Clock.h"
#include "server/town/Town.h"

namespace server {

using engine::Json;
using engine::Clock::Now;

GivenLives::GivenLives(engine::Database& book) : book(book) {
    book.Make(
        "CREATE TABLE IF NOT EXISTS given_lives (giver INTEGER, player INTEGER, time INTEGER,"
        "    PRIMARY KEY (giver, player));");
}

// None is more than an hour on its way: a later one was given before somebody put the clock back.
std::optional<std::int64_t> GivenLives::NextFrom(std::int64_t friendly, const Player& to) {
    const std::int64_t now = Now();
    const Json last =
        book.First("SELECT time FROM given_lives WHERE giver = ? AND player = ? AND time <= ?",
                   {friendly, to.id, now + Hour});
    const std::int64_t time = last["time"].Whole();
    return time > now ? std::nullopt : std::optional(std::max(now, time + Hour));
}

std::int64_t GivenLives::FromTown(const Player& to) {
    return book
        .First(
            "SELECT count(*) AS number FROM given_lives WHERE giver >= ? AND player = ?"
            " AND time BETWEEN ? AND ?",
            {Town::FirstId, to.id, Now() - Hour, Now() + Hour})["number"]
        .Whole();
}

void GivenLives::Add(std::int64_t from, const Player& to, std::int64_t when) {
    book.Run("INSERT OR REPLACE INTO given_lives VALUES (?, ?, ?)", {from, to.id, when});
}

}  // namespace server
