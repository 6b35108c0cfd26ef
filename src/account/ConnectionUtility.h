#pragma once

#include "account/GameServer.h"

namespace account {

struct ConnectionUtility {
    static bool IsConnected() {
        return GameServer::CheckReachability() && GameServer::Instance().IsOnline();
    }
    static void TellOffline();  // the player, for a moment
};

}  // namespace account
