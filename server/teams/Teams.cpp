#include "server/teams/Teams.h"

#include <algorithm>

#include "engine/base/Clock.h"
#include "server/Command.h"
#include "social/teams/TeamsGameServerConstants.h"

namespace server {

using engine::Json;

Teams::Teams(engine::Database& book) : book(book) {
    book.Make(
        "CREATE TABLE IF NOT EXISTS teams (id INTEGER PRIMARY KEY AUTOINCREMENT, name TEXT,"
        "    badge INTEGER, description TEXT, closed INTEGER, level INTEGER, founder INTEGER,"
        "    language TEXT);"
        "CREATE TABLE IF NOT EXISTS team_members (player INTEGER PRIMARY KEY, team INTEGER,"
        "    since INTEGER, level INTEGER DEFAULT 0, helps INTEGER DEFAULT 0, seen INTEGER);"
        "CREATE TABLE IF NOT EXISTS team_askers (player INTEGER, team INTEGER, decided INTEGER,"
        "    PRIMARY KEY (player, team));"
        "CREATE INDEX IF NOT EXISTS members_by_team ON team_members (team);");
}

// --- teams

static Team OfTown(std::int64_t number) {
    const Town& town = Town::Get();
    const Town::Blanket& blanket = town.blankets.at(static_cast<std::size_t>(number - 1));
    const std::vector<const Town::Neighbour*> people = town.OnBlanket(number);
    return {.id = Town::FirstId + number,
            .name = blanket.name,
            .badge = blanket.badge,
            .description = blanket.description,
            .isClosed = blanket.isClosed,
            .level = blanket.level,
            .founder = people.empty() ? 0 : people.front()->id};
}

static Team Read(const Json& row) {
    return {.id = row["id"].Whole(),
            .name = row["name"].Text(),
            .badge = row["badge"].Whole(),
            .description = row["description"].Text(),
            .isClosed = row["closed"].Whole() != 0,
            .level = row["level"].Whole(),
            .founder = row["founder"].Whole(),
            .language = row["language"].Text()};
}

std::optional<Team> Teams::WithId(std::int64_t id) {
    if (id > Town::FirstId) {
        const std::int64_t number = id - Town::FirstId;
        return number <= std::ssize(Town::Get().blankets) ? std::optional(OfTown(number))
                                                          : std::nullopt;
    }
    const Json row = book.First("SELECT * FROM teams WHERE id = ?", {id});
    return row.IsNull() ? std::nullopt : std::optional(Read(row));
}

std::optional<Team> Teams::Of(const Player& player) {
    const Json row = book.First("SELECT team FROM team_members WHERE player = ?", {player.id});
    return row.IsNull() ? std::nullopt : WithId(row["team"].Whole());
}

Team Teams::Demand(const Player& player) {
    const std::optional<Team> team = Of(player);
    if (!team) {
        throw Refusal(social::TeamsGameServerConstants::ERROR_USER_NOT_FOUND,
                      "the player sits in no team");
    }
    SeeThat(player);
    return *team;
}

std::vector<Team> Teams::All() {
    std::vector<Team> all;
    for (const Json& row : book.Ask("SELECT * FROM teams ORDER BY id")) {
        all.push_back(Read(row));
    }
    for (std::int64_t number = 1; number <= std::ssize(Town::Get().blankets); ++number) {
        all.push_back(OfTown(number));
    }
    return all;
}

Team Teams::Found(const Player& founder, Team team) {
    book.Run(
        "INSERT INTO teams (name, badge, description, closed, level, founder, language)"
        " VALUES (?, ?, ?, ?, ?, ?, ?)",
        {team.name, team.badge, team.description, std::int64_t{team.isClosed}, team.level,
         founder.id, Players(book).LanguageOf(founder)});
    team = *WithId(book.LastId());
    SitDown(founder, team);
    return team;
}

void Teams::Change(const Team& team) {
    book.Run(
        "UPDATE teams SET name = ?, badge = ?, description = ?, closed = ?, level = ?, founder = ?"
        " WHERE id = ?",
        {team.name, team.badge, team.description, std::int64_t{team.isClosed}, team.level,
         team.founder, team.id});
}

// --- members

// Nobody gets further. Larger numbers would break the sum of a team.
std::int64_t Teams::LevelOf(const Player& player) {
    constexpr std::int64_t Most = 1'000'000;
    const Json save = Json::Parse(player.state).value_or(Json());
    return std::clamp<std::int64_t>(save["progressData"]["Match3Level"].Whole(), 0, Most);
}

std::vector<Teams::Member> Teams::MembersOf(const Team& team) {
    const std::int64_t now = engine::Clock::Now();
    std::vector<Member> members;
    for (const Json& row : book.Ask("SELECT * FROM team_members WHERE team = ?", {team.id})) {
        members.push_back({row["player"].Whole(), row["level"].Whole(), row["helps"].Whole(),
                           row["seen"].Whole()});
    }
    if (team.IsTowns()) {
        for (const Town::Neighbour* one : Town::Get().OnBlanket(team.Blanket())) {
            const std::int64_t there = Town::OnPlayersClock(now);
            members.push_back({.who = one->id,
                               .level = Town::Get().Level(*one, now),
                               .seen = now - there + Town::Get().LastAwake(*one, there)});
        }
    }
    std::ranges::stable_sort(members, std::greater(), &Member::level);
    return members;
}

bool Teams::IsMember(const Team& team, std::int64_t who) {
    const Town::Neighbour* one = Town::Get().WithId(who);
    return one ? team.IsTowns() && one->blanket == team.Blanket()
               : !book.First("SELECT 1 FROM team_members WHERE player = ? AND team = ?",
                             {who, team.id})
                      .IsNull();
}

bool Teams::WasThere(const Team& team, std::int64_t before) {
    return team.IsTowns() ||
           !book.First("SELECT 1 FROM team_members WHERE team = ? AND since < ?", {team.id, before})
                .IsNull();
}

bool Teams::SitDown(const Player& player, const Team& team) {
    if (IsMember(team, player.id)) {
        return true;
    }
    if (MembersOf(team).size() >= Seats) {
        return false;
    }
    GetUp(player);
    book.Run("DELETE FROM team_askers WHERE player = ?", {player.id});
    book.Run("INSERT INTO team_members (player, team, since, seen) VALUES (?1, ?2, ?3, ?3)",
             {player.id, team.id, engine::Clock::Now()});
    SeeThat(player);
    return true;
}

void Teams::GetUp(const Player& player) {
    const std::optional<Team> team = Of(player);
    book.Run("DELETE FROM team_members WHERE player = ?", {player.id});
    if (team && team->founder == player.id) {
        HandOn(*team);
    }
}

void Teams::HandOn(const Team& team) {
    const Json next = book.First(
        "SELECT player FROM team_members WHERE team = ? ORDER BY since, rowid", {team.id});
    if (next.IsNull()) {
        book.Run("DELETE FROM teams WHERE id = ?", {team.id});
        book.Run("DELETE FROM team_askers WHERE team = ?", {team.id});
        return;
    }
    Team changed = team;
    changed.founder = next["player"].Whole();
    Change(changed);
}

void Teams::SeeThat(const Player& player) {
    book.Run("UPDATE team_members SET seen = ?, level = max(level, ?) WHERE player = ?",
             {engine::Clock::Now(), LevelOf(player), player.id});
}

void Teams::CountHelp(const Player& player) {
    book.Run("UPDATE team_members SET helps = helps + 1 WHERE player = ?", {player.id});
}

void Teams::Inherit(const Player& guest, const Player& heir) {
    const std::optional<Team> team = Of(guest);
    if (team && !Of(heir)) {
        book.Run("UPDATE team_members SET player = ? WHERE player = ?", {heir.id, guest.id});
        book.Run("UPDATE teams SET founder = ? WHERE founder = ?", {heir.id, guest.id});
    } else {
        GetUp(guest);
    }
    book.Run("DELETE FROM team_askers WHERE player = ?", {guest.id});
}

// --- those who ask

void Teams::Ask(const Player& player, const Team& team, std::int64_t when) {
    book.Run("INSERT OR IGNORE INTO team_askers VALUES (?, ?, ?)", {player.id, team.id, when});
}

Json::Items Teams::AskersOf(const Team& team) {
    return book.Ask("SELECT player FROM team_askers WHERE team = ? ORDER BY rowid", {team.id});
}

bool Teams::TakeBack(const Player& player, const Team& team) {
    const Json::Items key = {player.id, team.id};
    const bool asks =
        !book.First("SELECT 1 FROM team_askers WHERE player = ? AND team = ?", key).IsNull();
    book.Run("DELETE FROM team_askers WHERE player = ? AND team = ?", key);
    return asks;
}

std::optional<Team> Teams::WhereTownSaysYes(const Player& player) {
    const Json row =
        book.First("SELECT team FROM team_askers WHERE player = ? AND decided > 0 AND decided <= ?",
                   {player.id, engine::Clock::Now()});
    return row.IsNull() ? std::nullopt : WithId(row["team"].Whole());
}

}  // namespace server
