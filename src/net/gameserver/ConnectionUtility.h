#pragma once

#include "net/gameserver/GameServer.h"

namespace net {

struct ConnectionUtility {
    static bool IsConnected() {
        return GameServer::CheckReachability() && GameServer::Instance().IsOnline();
    }
};

}  // namespace net
