#pragma once

#include <cstdint>

#include "core/types/BaseData.h"

namespace game {

// Whose the save is.
class OwnerData : public core::BaseData {
    REFLECTED(core::BaseData)

    std::int64_t user = 0;      // of the maker's account; 0: nobody's yet
    bool isRegistered = false;  // else a guest's
    bool isBegunAnew = false;   // after signing out, and the game server hasn't heard of it yet

    // ... than whoever is signed in now: they have signed out. Nobody else may find it, and it
    // mustn't be lost.
    bool BelongsToAnother() const;

    // The player has got it back, from a server or this device, whatever it says itself.
    void GiveToPlayer();

    void Update() override;
    void Apply() override {}
};

}  // namespace game
