#include "server/Command.h"

namespace server {

// Whether the advertisers think much of a player. Here they do of everybody.
static const Command adsStatus("api/v1", Who::Anybody, [](Call& call) -> Reply {
    return call.rest == "advertise.init" ? Reply(engine::Json::Object({{"inuse", true}}))
                                         : Reply(404, "there is no such service");
});

}  // namespace server
