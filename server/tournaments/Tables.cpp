#include "server/tournaments/Tables.h"

#include <algorithm>

#include "engine/base/Clock.h"
#include "engine/base/Format.h"
#include "engine/base/Text.h"
#include "server/game/EventWeeks.h"
#include "server/teams/Teams.h"
#include "server/tournaments/Cup.h"
#include "server/tournaments/TownAtTable.h"

namespace server {

using engine::Json;

Tables::Tables(engine::Database& book) : book(book), plan(TablePlan::Read(book)) {
    book.Make(
        "CREATE TABLE IF NOT EXISTS tournament_seats (id TEXT PRIMARY KEY, player INTEGER,"
        "    type TEXT, start INTEGER, number INTEGER, taken INTEGER DEFAULT 0);"
        "CREATE TABLE IF NOT EXISTS tournament_points (seat TEXT, device TEXT, points INTEGER,"
        "    PRIMARY KEY (seat, device));"
        "CREATE TABLE IF NOT EXISTS tournament_guests (guest INTEGER PRIMARY KEY, heir INTEGER);"
        "CREATE INDEX IF NOT EXISTS seats_by_player ON tournament_seats (player);"
        "CREATE INDEX IF NOT EXISTS seats_by_table ON tournament_seats (type, start, number);");
}

// --- seats

// Whoever changes teams sits somewhere else.
static std::string IdOf(const TablePlan::Sitting& sitting, std::int64_t player,
                        std::int64_t team = 0) {
    const std::string id = engine::Format("{0}-{1}-{2}", sitting.kind.type, sitting.start, player);
    return team == 0 ? id : engine::Format("{0}-{1}", id, team);
}

std::optional<Tables::Seat> Tables::Find(const Player& player, const std::string& id) {
    const std::optional<Seat> seat = WithId(player, id);
    return seat && MaySit(player, *seat) ? seat : std::nullopt;
}

std::optional<Tables::Seat> Tables::WithId(const Player& player, const std::string& id) {
    const std::vector<std::string> parts = engine::Split(id, '-');
    const auto start =
        engine::ParseNumber<std::int64_t>(parts.size() >= 3 ? parts[1] : std::string());
    const auto sitting =
        start && *start <= engine::Clock::Now() ? plan.At(parts[0], *start) : std::nullopt;
    const std::int64_t team = parts.size() == 4 ? Json(parts[3]).Whole() : 0;
    if (!sitting || IdOf(*sitting, player.id, team) != id) {
        return std::nullopt;
    }
    const Json row = book.First("SELECT * FROM tournament_seats WHERE id = ?", {id});
    return Seat{id, player.id, *sitting, team, row["number"].Whole(), row["taken"].Whole() != 0};
}

// For a team only its members win.
bool Tables::MaySit(const Player& player, const Seat& seat) {
    if (!seat.sitting.kind.ofTeams) {
        return seat.team == 0;
    }
    return seat.team != 0 && (seat.table != 0 || seat.team == TeamOf(player));
}

std::string Tables::IdFor(const Player& player, const TablePlan::Sitting& sitting) {
    return IdOf(sitting, player.id, sitting.kind.ofTeams ? TeamOf(player) : 0);
}

std::int64_t Tables::TeamOf(const Player& player) {
    const std::optional<Team> team = Teams(book).Of(player);
    return team ? team->id : 0;
}

// What is won for a team that the player has left is no more to them, until the table is cleared.
// Then there is one gift, however many teams they have won for: that of theirs, or of the last one.
std::vector<Tables::Seat> Tables::SeatsOf(const Player& player) {
    const std::int64_t team = TeamOf(player);
    std::vector<Seat> seats;
    for (const Seat& seat : AllSeatsOf(player)) {
        const bool isOver = engine::Clock::Now() >= seat.sitting.end;
        if (!isOver && seat.team != 0 && seat.team != team) {
            continue;
        }
        const auto before = std::ranges::find_if(seats, [&seat](const Seat& one) {
            return one.sitting.kind.type == seat.sitting.kind.type &&
                   one.sitting.start == seat.sitting.start;
        });
        if (before == seats.end()) {
            seats.push_back(seat);
        } else if (before->team != team) {
            *before = seat;
        }
    }
    return seats;
}

std::vector<Tables::Seat> Tables::AllSeatsOf(const Player& player) {
    std::vector<Seat> seats;
    for (const Json& row : book.Ask("SELECT id FROM tournament_seats WHERE player = ? AND taken = 0"
                                    " ORDER BY start, type, rowid",
                                    {player.id})) {
        if (const std::optional<Seat> seat = Find(player, row["id"].Text())) {
            seats.push_back(*seat);
        }
    }
    return seats;
}

std::vector<Tables::Seat> Tables::FreeFor(const Player& player) {
    std::vector<Seat> seats;
    for (const TablePlan::Sitting& sitting : plan.AllAt(engine::Clock::Now())) {
        const std::optional<Seat> seat = Find(player, IdFor(player, sitting));
        if (seat && seat->table == 0) {
            seats.push_back(*seat);
        }
    }
    return seats;
}

std::optional<Tables::Seat> Tables::SeatNow(const Player& player, const std::string& type) {
    const std::optional<TablePlan::Sitting> sitting = plan.At(type, engine::Clock::Now());
    std::optional<Seat> seat = sitting ? Find(player, IdFor(player, *sitting)) : std::nullopt;
    return seat && (seat->table != 0 || seat->team != 0) ? seat : std::nullopt;
}

bool Tables::IsOutOfTheCup(const Seat& seat) {
    return seat.sitting.kind.round > 0 && Cup(book, *this, seat.sitting).IsOut(seat.team);
}

// At the first table where a player's seat is free, else at a new one.
void Tables::SitDown(const Seat& seat) {
    if (seat.team != 0) {
        AddSeat(seat, seat.team);
        return;
    }
    const Json::Items tables = book.Ask(
        "SELECT number, count(*) AS players FROM tournament_seats WHERE type = ? AND start = ?"
        " GROUP BY number ORDER BY number",
        {seat.sitting.kind.type, seat.sitting.start});
    const auto withRoom = std::ranges::find_if(
        tables, [](const Json& table) { return table["players"].Whole() < Seats; });
    const std::int64_t next = tables.empty() ? 1 : tables.back()["number"].Whole() + 1;
    AddSeat(seat, withRoom == tables.end() ? next : (*withRoom)["number"].Whole());
}

void Tables::AddSeat(const Seat& seat, std::int64_t table) {
    book.Run(
        "INSERT INTO tournament_seats (id, player, type, start, number, taken)"
        " VALUES (?1, ?2, ?3, ?4, ?5, EXISTS (SELECT 1 FROM tournament_seats"
        "    WHERE player = ?2 AND type = ?3 AND start = ?4 AND taken = 1))",
        {seat.id, seat.player, seat.sitting.kind.type, seat.sitting.start, table});
}

void Tables::Take(const Seat& seat) {
    book.Run("UPDATE tournament_seats SET taken = 1 WHERE player = ? AND type = ? AND start = ?",
             {seat.player, seat.sitting.kind.type, seat.sitting.start});
}

// --- points

// Without a connection they may come so late.
static constexpr std::int64_t LongestDelay = 60 * engine::Clock::Day;

// What a guest has won on a device counts as that of one more device.
static std::string DeviceOfGuest(std::int64_t guest, const std::string& device) {
    return engine::Format("guest {0} {1}", guest, device);
}

void Tables::Count(const Player& player, const std::string& id, const std::string& device,
                   std::int64_t points) {
    if (const std::optional<Seat> seat = Find(player, id)) {
        Count(*seat, device, points);
    } else if (const std::optional<Seat> guests = InheritedBy(player, id)) {
        if (const auto own = Find(player, IdOf(guests->sitting, player.id, guests->team))) {
            Count(*own, DeviceOfGuest(guests->player, device), points);
        }
    }
}

void Tables::Count(const Seat& seat, const std::string& device, std::int64_t points) {
    if (points <= 0 || (seat.table == 0 && IsOutOfTheCup(seat))) {
        return;
    }
    if (seat.table == 0) {
        SitDown(seat);
    }
    book.Run(
        "INSERT INTO tournament_points VALUES (?1, ?2, ?3)"
        " ON CONFLICT (seat, device) DO UPDATE SET points = max(points, ?3)",
        {seat.id, device, points});
}

// A win of its own counts as that of one more device, too. A clock that is quite wrong means today.
void Tables::CountWhatWasWonAt(std::int64_t time, const Player& player, const std::string& type,
                               const std::string& device, std::int64_t points) {
    const std::int64_t now = engine::Clock::Now();
    const bool isBelievable = time <= now && time > now - LongestDelay;
    if (const auto sitting = plan.At(type, isBelievable ? time : now)) {
        Count(player, IdFor(player, *sitting), engine::Format("{0} {1}", device, time), points);
    }
}

// Their team has become the player's, too.
std::optional<Tables::Seat> Tables::InheritedBy(const Player& player, const std::string& seat) {
    for (const Json& row :
         book.Ask("SELECT guest FROM tournament_guests WHERE heir = ?", {player.id})) {
        if (std::optional<Seat> found = WithId({.id = row["guest"].Whole()}, seat)) {
            return found;
        }
    }
    return std::nullopt;
}

std::vector<Tables::Place> Tables::PlayersAt(const Seat& seat) {
    std::vector<Place> places;
    for (const Json& row :
         book.Ask("SELECT player, sum(points) AS points, max(points) AS best"
                  " FROM tournament_seats JOIN tournament_points ON seat = id"
                  " WHERE type = ? AND start = ? AND number = ? GROUP BY player ORDER BY player",
                  {seat.sitting.kind.type, seat.sitting.start, seat.table})) {
        places.push_back({row["player"].Whole(),
                          row[seat.sitting.kind.onlyBestRun ? "best" : "points"].Whole()});
    }
    return places;
}

// With as many points a player sits above the town.
std::vector<Tables::Place> Tables::PlacesAt(const Seat& seat) {
    if (seat.team != 0) {
        return TeamsAt(seat);
    }
    std::vector<Place> places = PlayersAt(seat);
    const auto free = Seats - std::min<std::size_t>(places.size(), Seats);
    for (const TownAtTable::Guest& guest :
         TownAtTable(seat.sitting, seat.table).Guests(free, engine::Clock::Now())) {
        places.push_back({guest.who->id, guest.points});
    }
    std::ranges::stable_sort(places, std::greater(), &Place::points);
    return places;
}

// People of the town win for their blankets.
std::vector<Tables::Place> Tables::MembersAt(const Seat& seat) {
    Seat anybodys = seat;
    anybodys.table = seat.team;
    std::vector<Place> places = PlayersAt(anybodys);
    const TownAtTable town(seat.sitting, seat.team);
    for (const Town::Neighbour* one : Town::Get().OnBlanket(seat.team - Town::FirstId)) {
        places.push_back({one->id, town.PointsOf(*one, engine::Clock::Now())});
    }
    std::ranges::stable_sort(places, std::greater(), &Place::points);
    return places;
}

std::int64_t Tables::PointsOfTeam(const TablePlan::Sitting& sitting, std::int64_t team) {
    std::int64_t points = 0;
    for (const Place& member : MembersAt({.sitting = sitting, .team = team})) {
        points += member.points;
    }
    return points;
}

std::vector<Tables::Place> Tables::TeamsAt(const Seat& seat) {
    std::vector<Place> places;
    for (const Team& team : Teams(book).All()) {
        places.push_back({team.id, PointsOfTeam(seat.sitting, team.id)});
    }
    std::ranges::stable_sort(places, std::greater(), &Place::points);
    return places;
}

bool Tables::IsOver(const Seat& seat) {
    const int target = seat.sitting.kind.target;
    return engine::Clock::Now() >= seat.sitting.end ||
           (target > 0 && PointsOfTeam(seat.sitting, seat.team) >= target);
}

std::optional<TablePlan::Sitting> Tables::CupRound() const {
    for (int days = 0; days < 4; ++days) {
        if (const auto round =
                plan.At("_teamCup", engine::Clock::Now() - days * engine::Clock::Day)) {
            return round;
        }
    }
    return std::nullopt;
}

std::int64_t Tables::PointsIn(const Seat& seat) {
    return book
        .First("SELECT sum(points) AS points FROM tournament_points WHERE seat = ?",
               {seat.id})["points"]
        .Whole();
}

// --- what the game hears

Json Tables::Describe(const Seat& seat, const std::string& device) {
    Json told = Json::Object({{"id", seat.id},
                              {"type", seat.sitting.kind.type},
                              {"bt", seat.sitting.start},
                              {"et", seat.sitting.end},
                              {"onlyBestRun", seat.sitting.kind.onlyBestRun},
                              {"st", "next"},
                              {"n", 0},
                              {"s", 0},
                              {"su", 0},
                              {"own", 0}});
    if (seat.sitting.kind.round > 0) {
        DescribeRound(seat, told);
    }
    if (seat.table == 0) {
        return told;
    }
    const std::vector<Place> places = PlacesAt(seat);
    const auto mine =
        std::ranges::find(places, seat.team == 0 ? seat.player : seat.team, &Place::who);
    const std::int64_t points = mine == places.end() ? 0 : mine->points;
    const Json own = book.First(
        "SELECT points FROM tournament_points WHERE seat = ? AND device = ?", {seat.id, device});
    const int target = seat.sitting.kind.target;
    const bool isOver = IsOver(seat);
    const bool isMissed = isOver && points < target;
    told.Set("st", seat.isTaken || isMissed ? "taken" : isOver ? "end" : "active");
    told.Set("n", static_cast<std::int64_t>(mine - places.begin()) + 1);
    told.Set("s", points);
    told.Set("su", PointsIn(seat));
    told.Set("own", own["points"].Whole());
    return told;
}

// Whoever has lost a round is out of those after it, and whoever came too late of all.
void Tables::DescribeRound(const Seat& seat, Json& told) {
    Cup cup(book, *this, seat.sitting);
    const int round = seat.sitting.kind.round;
    const int lost = cup.LostRound(seat.team);
    const bool hasLost = lost != 0 && lost <= round;
    const bool isOut = cup.IsOut(seat.team);
    told.Set("rd", round);
    told.Set("lr", hasLost ? lost : 0);
    told.Set("wr", IsOver(seat) && !hasLost ? round : 0);
    told.Set("te", std::int64_t{hasLost || !isOut});
    if (isOut) {
        told.Set("st", "taken");
    }
}

Json Tables::List(const Player& player, const std::string& device) {
    Json list = Json::List();
    for (const Seat& seat : SeatsOf(player)) {
        const Json told = Describe(seat, device);
        list.Add(told);
        const bool bringsNothing = told["st"].Text() == "taken";  // missed, or out of the cup
        if (bringsNothing && engine::Clock::Now() > seat.sitting.end + LongestDelay) {
            Take(seat);
        }
    }
    for (const Seat& seat : FreeFor(player)) {
        list.Add(Describe(seat, device));
    }
    return list;
}

// Their devices may still send some.
void Tables::Inherit(const Player& guest, const Player& heir) {
    book.Run("INSERT OR REPLACE INTO tournament_guests VALUES (?, ?)", {guest.id, heir.id});
    for (const Seat& seat : AllSeatsOf(guest)) {
        for (const Json& row :
             book.Ask("SELECT device, points FROM tournament_points WHERE seat = ?", {seat.id})) {
            Count(heir, seat.id, row["device"].Text(), row["points"].Whole());
        }
        book.Run("DELETE FROM tournament_points WHERE seat = ?", {seat.id});
        book.Run("DELETE FROM tournament_seats WHERE id = ?", {seat.id});
    }
}

}  // namespace server
