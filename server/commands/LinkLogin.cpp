#include "engine/base/Crypto.h"
#include "server/Command.h"

namespace server {

using engine::Json;

// Who has no token yet is known by the device. So the player finds everything again after losing
// the game's data.
static Account& FindPlayer(Call& call, bool& isNew) {
    if (Account* player = call.accounts->WithToken(call.data["token"].Text())) {
        return *player;
    }
    if (Account* player = call.accounts->OfDevice(call.data["device"].Text())) {
        return *player;
    }
    isNew = true;
    return call.accounts->Add();
}

static const Command linkLogin("link.login_v2", Who::Game, [](Call& call) -> Reply {
    if (call.data["device"].Text().empty()) {
        throw Refusal(1, "the device is missing");
    }
    bool isNew = false;
    Account& player = FindPlayer(call, isNew);
    call.accounts->MoveDevice(call.data["device"].Text(), player);

    constexpr std::size_t MostSessions = 10;
    player.sessions.push_back(engine::Crypto::NewSecret());
    if (player.sessions.size() > MostSessions) {
        player.sessions.erase(player.sessions.begin());
    }
    call.accounts->Save();
    return Json::Object({{"id", player.id},
                         {"token", player.token},
                         {"session", player.sessions.back()},
                         {"isNewUser", isNew},
                         {"ab", Json::List()},
                         {"abEvents", Json::List()},
                         {"maxLevels", Json::List()},
                         {"bh", 0},
                         {"versions", Json::Object({{"android", 0}, {"androidLeast", 0}})}});
});

}  // namespace server
