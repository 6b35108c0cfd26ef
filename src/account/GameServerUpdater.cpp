#include "account/GameServerUpdater.h"

#include "account/GameServer.h"
#include "engine/scene/Time.h"

namespace account {

FIELDS(GameServerUpdater)

void GameServerUpdater::StartUpdater(GameServer& server) {
    _target = &server;
    SetEnabled(true);
}

void GameServerUpdater::EachStep() {
    if (_target && engine::Time::Now() > _target->NextCheckTime) {
        _target->CheckServer();
    }
}

// While the player was away the server's time has become old, an answer may have got lost, and
// whoever had no connection has perhaps seen to one.
void GameServerUpdater::WhenPaused(bool paused) {
    if (_target && !paused) {
        _target->CheckServer();
    }
}

}  // namespace account
