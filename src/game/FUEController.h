#pragma once

#include <functional>
#include <string>
#include <vector>

#include "core/types/BoosterType.h"
#include "core/util/MonoSingleton.h"
#include "game/SchedulableFUE.h"

namespace game {

struct FUEConstants {
    // Of boosters that cost nothing for a while.
    static constexpr const char* FUE_NAME_UNLIMITED_BOOSTERS = "unlock_unlim_booster";
};

// The tutorials that wait for their moment, by their keys in the save. Those that play on a board
// come with their level: levelscreen::FUEController.
class FUEController : public core::MonoSingleton<FUEController> {
    REFLECTED(core::MonoSingleton<FUEController>)

    std::vector<SchedulableFUE> _schedulableFUEs;  // what comes first is shown first

    void TryScheduleNewFUE();  // a level was won
    // One at most: the others have to wait for the next time. False when there is none.
    using Show = std::function<void(const SchedulableFUE&)>;
    bool TryShowScheduledFUE(const Show& show);
    // The park would show one now. That of a new booster comes before its level instead.
    bool IsAnyFUEDue() const;

    static void ScheduleFUE(const std::string& key);
    static bool IsFUEScheduled(const std::string& key);
    static void ClearScheduledFUE(const std::string& key);

    // Over whatever is open. False when there is none, or when the player has had it.
    static inline std::function<bool(const std::string& key)> ShowNow;

    // Of a booster that the player has just got: "unlock_booster_hammer".
    static std::string GetUnlockBoosterFUEKey(core::BoosterType type);
};

}  // namespace game
