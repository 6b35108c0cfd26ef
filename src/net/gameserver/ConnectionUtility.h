#pragma once

#include "net/gameserver/GameServer.h"

namespace net {

struct ConnectionUtility {
    static bool IsConnected() {
        return GameServer::CheckReachability() && GameServer::Instance().IsOnline();
    }
    static void TellOffline();  // the player, for a moment
};

}  // namespace net
