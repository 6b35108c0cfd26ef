#include <ranges>

#include "server/Command.h"
#include "server/social/Face.h"
#include "server/tournaments/Tables.h"

namespace server {

using engine::Json;

static Json RowsOf(Call& call, const std::vector<Tables::Place>& places) {
    Json rows = Json::List();
    std::int64_t rank = 0;
    for (const Tables::Place& place : places) {
        const Face face = Face::Of(call, place.who);
        rows.Add(Json::Object({{"id", place.who},
                               {"rank", ++rank},
                               {"aid", face.avatar},
                               {"name", face.name},
                               {"score", place.points},
                               {"isTeam", false},
                               {"fb", face.person},
                               {"mine", place.who == call.player->id}}));
    }
    return rows;
}

// The table of today comes before one that is cleared and whose gift still waits.
static const Command tournamentLeaderboard("tournament.lb", Who::Player, [](Call& call) -> Reply {
    Tables tables(*call.book);
    Json boards = Json::List();
    for (const Tables::Seat& seat : tables.SeatsOf(*call.player) | std::views::reverse) {
        if (seat.sitting.kind.type == call.data["type"].Text()) {
            const std::vector<Tables::Place> places = tables.PlacesAt(seat);
            boards.Add(Json::Object({{"type", seat.sitting.kind.type},
                                     {"id", seat.id},
                                     {"totalCount", static_cast<std::int64_t>(places.size())},
                                     {"pointTarget", 0},
                                     {"list", RowsOf(call, places)}}));
        }
    }
    return boards;
});

}  // namespace server
