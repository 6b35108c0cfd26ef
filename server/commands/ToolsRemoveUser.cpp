#include "server/Command.h"

namespace server {

// For testers who want to begin anew.
static const Command toolsRemoveUser("tools.remove.user", Who::Game, [](Call& call) -> Reply {
    if (Account* player = call.accounts->OfDevice(call.data["deviceId"].Text())) {
        call.accounts->Remove(*player);
        call.accounts->Save();
    }
    return engine::Json();
});

}  // namespace server
