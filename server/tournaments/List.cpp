#include "server/Command.h"
#include "server/tournaments/Tables.h"

namespace server {

static const Command tournamentList("tournament.list_v2", Who::Player, [](Call& call) -> Reply {
    return Tables(*call.book).List(*call.player, call.data["device"].Text());
});

}  // namespace server
