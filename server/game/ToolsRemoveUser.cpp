#include "server/Command.h"
#include "server/teams/Teams.h"

namespace server {

// For testers who want to begin anew.
static const Command toolsRemoveUser("tools.remove.user", Who::Game, [](Call& call) -> Reply {
    Players players(*call.book);
    if (const auto player = players.OfDevice(call.data["deviceId"].Text())) {
        Teams(*call.book).GetUp(*player);
        players.Remove(*player);
    }
    return engine::Json();
});

}  // namespace server
