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

}  // namespace account
