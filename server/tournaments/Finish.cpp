#include "server/Command.h"
#include "server/tournaments/Tables.h"

namespace server {

// The player has the gift for a place, and nobody gets it twice.
static const Command tournamentFinish("tournament.finish", Who::Player, [](Call& call) -> Reply {
    constexpr int AlreadyTaken = 102;
    Tables tables(*call.book);
    auto seat = tables.Find(*call.player, call.data["id"].Text());
    if (!seat || seat->table == 0) {
        throw Refusal(1, "the player doesn't sit there");
    }
    if (!tables.IsOver(*seat)) {
        throw Refusal(2, "the table isn't cleared yet");
    }
    if (seat->isTaken) {
        throw Refusal(AlreadyTaken, "the gift was taken");
    }
    tables.Take(*seat);
    seat->isTaken = true;
    return tables.Describe(*seat, call.data["device"].Text());
});

}  // namespace server
