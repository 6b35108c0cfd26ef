#include <algorithm>

#include "engine/base/Clock.h"
#include "server/Command.h"

namespace server {

using engine::Json;

// Whoever hasn't seen the last save mustn't write over it: it may be another device's.
static const Command stateSave("state.save", Who::Player, [](Call& call) -> Reply {
    constexpr int Mismatch = 100;
    constexpr std::size_t Largest = 4 << 20;  // others have it read whenever they see the player
    Player& player = *call.player;
    if (!call.data["state"].IsObject()) {
        throw Refusal(1, "there is no save in it");
    }
    if (call.request.body.size() > Largest) {
        throw Refusal(1, "no park is that large");
    }
    if (!player.state.empty() && call.data["previous"].Whole() != player.date) {
        throw Refusal(Mismatch, "there is another save");
    }
    player.state = call.data["state"].Write();
    player.date = std::max(engine::Clock::Now(), player.date + 1);
    Players players(*call.book);
    players.Save(player);
    players.SetLanguage(player, call.data["lang"].Text());
    return Json::Object({{"date", std::to_string(player.date)}});
});

}  // namespace server
