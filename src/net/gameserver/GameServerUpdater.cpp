/*
 * Has the server checked once its NextCheckTime has passed, and does nothing until StartUpdater()
 * has named a server. NextCheckTime isn't moved here: as long as the server leaves it in the past,
 * the check is repeated at each step.
 */
#include "net/gameserver/GameServerUpdater.h"

#include "engine/scene/Time.h"
#include "net/gameserver/GameServer.h"

namespace net {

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

}  // namespace net
