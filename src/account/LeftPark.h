#pragma once

#include <cstdint>
#include <memory>
#include <string>

#include "game/save/SaveUserData.h"

namespace account {

// The park of somebody who has signed out. Nobody else may find it, and none of it may be lost: it
// waits on the device until the server has it.
struct LeftPark {
    // Whose the game server's account on this device is, by the maker's account. Somebody may have
    // signed in and out again without the game server having heard of it.
    static void RememberOwner(std::int64_t user);

    // When the save on this device is such a park, it is put away, and the player begins anew. True
    // then. A kill in the middle of it only has it happen once more.
    static bool PutAway();

    // Brings to their owners whatever waits; called when the server has answered.
    static void TakeHome();

    // One waits for this player, who has played elsewhere meanwhile: which of the two is theirs,
    // they have to say. Then it is forgotten. Null: there is none.
    static std::shared_ptr<game::SaveUserData> WaitingFor(const std::string& id);
    static void Forget(const std::string& id);
};

}  // namespace account
