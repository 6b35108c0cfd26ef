#include "server/Command.h"

namespace server {

// Whether the advertisers think much of a player. Here they do of everybody.
static const Command adsStatus("api/v1/advertise.init", Who::Anybody, [](Call&) -> Reply {
    return engine::Json::Object({{"inuse", true}});
});

}  // namespace server
