#include "tools/testing/NewPlayer.h"

#include <cstdlib>

#include "account/CheckResponse.h"
#include "engine/base/Preferences.h"
#include "engine/script/Script.h"
#include "game/save/GlobalStorageController.h"
#include "net/gameserver/GameServerAPI.h"
#include "net/gameserver/GameServerPostRequest.h"
#include "net/platform/AppUtils.h"

namespace tools {

using engine::Json;

// At once, without the hooks of an end: they would write the old save again.
[[noreturn]] static void ForgetAndEnd() {
    engine::Preferences::DeleteAll();
    engine::Preferences::Flush();
    game::DeviceSaves().ClearKeyChain();
    game::DeviceSaves().DeleteSave();
    std::_Exit(EXIT_SUCCESS);
}

void NewPlayer::Begin() {
    using Request = net::GameServerPostRequest<Json, account::CheckResponse>;
    const Json who = Json::Object({{"deviceId", net::AppUtils::GetDeviceId()}});
    net::GameServerAPI::CreateInstance(true).Post(
        0,
        std::make_shared<Request>("tools.remove.user", who,
                                  [](const account::CheckResponse&) { ForgetAndEnd(); }),
        nullptr);
}

static const engine::ScriptCommand newPlayer{
    "new-player", "somebody else begins on this device, as by the testers' panel",
    [](engine::Script& script, engine::Script::Words) {
        script.HandOver();
        NewPlayer::Begin();
        script.StepUntil([] { return false; }, "the game's end");
    }};

}  // namespace tools
