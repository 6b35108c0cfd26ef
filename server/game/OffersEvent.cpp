#include "server/Command.h"

namespace server {

// An offer was seen or bought. The log of sales tells the rest.
static const Command offersEvent("offers_v3.event", Who::Player,
                                 [](Call&) -> Reply { return engine::Json(); });

}  // namespace server
