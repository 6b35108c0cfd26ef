#include "server/Command.h"

namespace server {

// What was paid, in the player's money and in dollars. The orders stand in the book already.
static const Command paymentLog("log", Who::Anybody, [](Call&) -> Reply { return engine::Json(); });

}  // namespace server
