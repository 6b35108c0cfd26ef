#pragma once

#include <functional>

#include "game/achievements/ISocialServicePlatform.h"

namespace game {

// The player's session with the platform's games service. Who has signed in once is signed in again
// at each start, until they sign out.
struct GplayServices {
    // Null when there is none on this machine.
    static ISocialServicePlatform* Platform();

    static bool Connected();
    static bool ConnectedPrefs();  // they were the last time

    // `callback` may be null. It isn't called when there was nothing to do.
    static void InitAndConnect(ByHand isManually, std::function<void(bool)> callback);
    static void Disconnect();
};

}  // namespace game
