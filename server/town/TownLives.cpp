#include "server/town/TownLives.h"

#include <algorithm>

#include "engine/base/Clock.h"
#include "engine/base/Random.h"
#include "server/social/People.h"
#include "server/town/Fate.h"

namespace server {

using engine::Json;

using engine::Clock::Day;

TownLives::TownLives(engine::Database& book) : book(book), gifts(book), lives(book) {
    book.Make(
        "CREATE TABLE IF NOT EXISTS town_lives (player INTEGER PRIMARY KEY,"
        "    given INTEGER DEFAULT 0, asked INTEGER DEFAULT 0);");
}

// As the game writes letters itself; empty when somebody has nothing to say.
static std::string LetterOf(const Town::Neighbour& one, const std::string& occasion,
                            const std::string& language, engine::Random& chance) {
    const std::vector<std::string> lines = Town::Get().LinesOf(one, occasion);
    if (lines.empty()) {
        return "";
    }
    return Json::Object({{"text", Town::Get().Say(chance.Pick(lines), language)},
                         {"args", Json::List()},
                         {"isLetter", true}})
        .Write();
}

// --- when they are asked

// The first helps within minutes, the others within the hour. Nobody sends another life while three
// of theirs are on their way or wait, or were given in the last hour.
void TownLives::Answer(const Player& player, std::vector<const Town::Neighbour*> asked) {
    constexpr std::int64_t MostGive = 3;
    const Json::Items sent = book.Ask(
        "SELECT sender FROM player_gifts WHERE player = ? AND sender >= ? AND type = ?"
        " AND request = 0",
        {player.id, Town::FirstId, Gifts::Lives});
    const std::int64_t now = engine::Clock::Now();
    std::erase_if(asked, [&](const Town::Neighbour* one) {
        const bool hasSent = std::ranges::any_of(
            sent, [one](const Json& gift) { return gift["sender"].Whole() == one->id; });
        return hasSent || lives.NextFrom(one->id, player) != now ||
               !Town::Get().IsAwake(*one, Town::OnPlayersClock(now));
    });
    engine::Random chance(static_cast<std::uint64_t>(now * 31 + player.id));
    chance.Shuffle(asked);
    const std::int64_t given = std::max<std::int64_t>(std::ssize(sent), lives.FromTown(player));
    const std::int64_t most = std::max<std::int64_t>(MostGive - given, 0);
    asked.resize(std::min(asked.size(), static_cast<std::size_t>(most)));
    std::int64_t when = now + chance.Range(60, 240);
    for (const Town::Neighbour* one : asked) {
        Give(player, *one, when);
        when = now + chance.Range(240, 3600);
    }
}

// With every third life comes a note.
void TownLives::Give(const Player& player, const Town::Neighbour& one, std::int64_t when) {
    gifts.Send(one.id, player, {.type = Gifts::Lives}, 1, when);
    lives.Add(one.id, player, when);
    book.Run("INSERT OR IGNORE INTO town_lives (player) VALUES (?)", {player.id});
    book.Run("UPDATE town_lives SET given = given + 1 WHERE player = ?", {player.id});
    const std::int64_t given =
        book.First("SELECT given FROM town_lives WHERE player = ?", {player.id})["given"].Whole();
    engine::Random chance(static_cast<std::uint64_t>(when));
    const std::string note = LetterOf(one, "gives", Players(book).LanguageOf(player), chance);
    if (given % 3 == 0 && !note.empty()) {
        gifts.Send(one.id, player, {.message = note}, 0, when);
    }
}

// --- when they ask

// Somewhere in the day of somebody who is awake then.
static std::int64_t WhenTheyAsk(const Town::Neighbour& one, std::int64_t day,
                                engine::Random& chance) {
    std::int64_t time = day * Day;
    for (int i = 0; i < 100; ++i) {
        time = day * Day + chance.Range(0, static_cast<int>(Day));
        if (Town::Get().IsAwake(one, time)) {
            break;
        }
    }
    return time;
}

// Who got no life yesterday has one by now.
void TownLives::AskOnceADay(const Player& player) {
    const std::int64_t now = engine::Clock::Now();
    const std::int64_t day = Town::OnPlayersClock(now) / Day;
    People people(book);
    const std::optional<ServiceIdentity> person = people.PlayedBy(player.id);
    const Json known = book.First("SELECT asked FROM town_lives WHERE player = ?", {player.id});
    if (!person || known["asked"].Whole() == day) {
        return;
    }
    const std::vector<const Town::Neighbour*> friends = people.NeighboursOf(*person);
    if (friends.empty()) {
        return;
    }
    book.Run("INSERT OR IGNORE INTO town_lives (player) VALUES (?)", {player.id});
    book.Run("UPDATE town_lives SET asked = ? WHERE player = ?", {day, player.id});
    book.Run("DELETE FROM player_gifts WHERE player = ? AND sender >= ? AND request = 1",
             {player.id, Town::FirstId});
    engine::Random chance = FateOf(static_cast<std::uint64_t>(player.id * 1'000'003 + day));
    const Town::Neighbour& one = *chance.Pick(friends);
    const std::int64_t when = WhenTheyAsk(one, day, chance) - engine::Clock::ZoneOffset(now);
    const std::string plea = LetterOf(one, "asks", Players(book).LanguageOf(player), chance);
    gifts.Send(one.id, player, {.type = Gifts::Lives, .isRequest = true, .message = plea}, 1, when);
}

}  // namespace server
