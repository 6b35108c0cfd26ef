#pragma once

#include <string>

#include "core/types/BoosterType.h"

namespace game {

// The tutorials that wait for their moment, by their keys in the save. Those that play on a board
// come with their level: match3::FUEController.
class FUEController {
public:
    static void ScheduleFUE(const std::string& key);
    static bool IsFUEScheduled(const std::string& key);
    static void ClearScheduledFUE(const std::string& key);

    // Of a booster that the player has just got: "unlock_booster_hammer".
    static std::string GetUnlockBoosterFUEKey(core::BoosterType type);
};

}  // namespace game
