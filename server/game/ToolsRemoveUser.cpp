#include "server/Command.h"

namespace server {

// For testers who want to begin anew.
static const Command toolsRemoveUser("tools.remove.user", Who::Game, [](Call& call) -> Reply {
    Players players(*call.book);
    if (const auto player = players.OfDevice(call.data["deviceId"].Text())) {
        players.Remove(*player);
    }
    return engine::Json();
});

}  // namespace server
