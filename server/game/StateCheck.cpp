#include <algorithm>

#include "engine/base/Clock.h"
#include "server/Command.h"
#include "server/game/Gifts.h"
#include "server/town/TownLives.h"

namespace server {

using engine::Json;

static const Command stateCheck("state.check_v2", Who::Player, [](Call& call) -> Reply {
    TownLives(*call.book).AskOnceADay(*call.player);
    const Json::Items waiting = Gifts(*call.book).WaitingFor(*call.player);
    const std::int64_t requests = std::ranges::count_if(
        waiting, [](const Json& gift) { return gift["request"].Whole() != 0; });
    return Json::Object({{"requests", requests},
                         {"gifts", static_cast<std::int64_t>(waiting.size()) - requests},
                         {"payments", Json::List()},
                         {"ts", engine::Clock::Now() * 1000}});
});

}  // namespace server
