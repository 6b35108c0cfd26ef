#include <algorithm>
#include <ranges>

#include "server/Command.h"
#include "server/social/Face.h"
#include "server/teams/TeamView.h"
#include "server/tournaments/Tables.h"

namespace server {

using engine::Json;

static Json RowOfPlayer(Call& call, const Tables::Place& place) {
    const Face face = Face::Of(call, place.who);
    return Json::Object({{"aid", face.avatar},
                         {"name", face.name},
                         {"isTeam", false},
                         {"fb", face.person},
                         {"mine", place.who == call.player->id}});
}

static Json RowOfTeam(Call& call, const Tables::Seat& seat, const Tables::Place& place) {
    const std::optional<Team> team = Teams(*call.book).WithId(place.who);
    const Json known = team ? TeamView::Of(call, *team) : Json();
    return Json::Object({{"aid", known["aid"]},
                         {"name", known["name"]},
                         {"isTeam", true},
                         {"fb", ""},
                         {"mine", place.who == seat.team}});
}

// Whoever sits in the team is on its list, also before they have won something for it.
static std::vector<Tables::Place> MembersAt(Call& call, Tables& tables, const Tables::Seat& seat) {
    std::vector<Tables::Place> places = tables.MembersAt(seat);
    Teams teams(*call.book);
    const std::optional<Team> team = teams.WithId(seat.team);
    for (const Teams::Member& one : team ? teams.MembersOf(*team) : std::vector<Teams::Member>()) {
        if (std::ranges::count(places, one.who, &Tables::Place::who) == 0) {
            places.push_back({.who = one.who});
        }
    }
    return places;
}

// At a table of teams the game can also ask who has won what for the player's.
static Json BoardOf(Call& call, Tables& tables, const Tables::Seat& seat) {
    const bool isOfTeams = seat.team != 0 && call.data["teamTableType"].Text() == "general";
    const std::vector<Tables::Place> places =
        seat.team == 0 || isOfTeams ? tables.PlacesAt(seat) : MembersAt(call, tables, seat);
    Json rows = Json::List();
    for (const Tables::Place& place : places) {
        Json row = isOfTeams ? RowOfTeam(call, seat, place) : RowOfPlayer(call, place);
        row.Set("id", place.who);
        row.Set("rank", static_cast<std::int64_t>(rows.GetItems().size()) + 1);
        row.Set("score", place.points);
        rows.Add(row);
    }
    return Json::Object({{"type", seat.sitting.kind.type},
                         {"id", seat.id},
                         {"totalCount", static_cast<std::int64_t>(places.size())},
                         {"pointTarget", seat.sitting.kind.target},
                         {"list", rows}});
}

// The table of today comes before one that is cleared and whose gift still waits.
static const Command tournamentLeaderboard("tournament.lb", Who::Player, [](Call& call) -> Reply {
    Tables tables(*call.book);
    Json boards = Json::List();
    for (const Tables::Seat& seat : tables.SeatsOf(*call.player) | std::views::reverse) {
        if (seat.sitting.kind.type == call.data["type"].Text()) {
            boards.Add(BoardOf(call, tables, seat));
        }
    }
    // A team sits there before the player has won anything, and after its gift was taken.
    const auto seat = tables.SeatNow(*call.player, call.data["type"].Text());
    if (boards.GetItems().empty() && seat) {
        boards.Add(BoardOf(call, tables, *seat));
    }
    return boards;
});

}  // namespace server
