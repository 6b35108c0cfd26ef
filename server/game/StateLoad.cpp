#include "engine/base/Clock.h"
#include "server/Command.h"

namespace server {

using engine::Json;

static const Command stateLoad("state.load", Who::Player, [](Call& call) -> Reply {
    std::string error;
    Json data = Json::Object({{"ts", std::to_string(engine::Clock::Now() * 1000)},
                              {"debug", false},
                              {"qa", false},
                              {"uls", false},
                              {"uss", false}});
    if (!call.player->state.empty()) {
        data.Set("state", Json::Parse(call.player->state, error).value());
        data.Set("date", std::to_string(call.player->date));
    }
    return data;
});

}  // namespace server
