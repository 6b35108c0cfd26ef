#include "engine/base/Clock.h"
#include "server/Command.h"

namespace server {

using engine::Json;

static const Command stateCheck("state.check_v2", Who::Player, [](Call&) -> Reply {
    return Json::Object({{"requests", 0},
                         {"gifts", 0},
                         {"payments", Json::List()},
                         {"ts", engine::Clock::Now() * 1000}});
});

}  // namespace server
