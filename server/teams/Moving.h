#pragma once

#include "server/Command.h"
#include "server/teams/Teams.h"

namespace server {

// Who comes to a team and who goes. The others read of it as soon as it is so, and not before.
struct Moving {
    // Whoever sits elsewhere keeps that seat unless there is one here. False: there is none.
    static bool SitDown(Call& call, const Player& who, const Team& team);
    static void GetUp(Call& call);
    static void SendAway(Call& call, const Player& who, const Team& team);
    // The town can't call anybody. So it does what it has decided by now whenever the player looks.
    static void HearTown(Call& call);
};

}  // namespace server
