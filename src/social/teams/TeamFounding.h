#pragma once

#include "core/types/BaseData.h"
#include "settings/Price.h"

namespace social {

// What the player has paid for a team of which nobody knows yet whether the server has founded it.
// It lies in the save: whatever becomes of the game, there is a team or the coins come back.
class TeamFounding : public core::BaseData {
    REFLECTED(core::BaseData)
    settings::Price paid;

    static bool IsOpen();
    static void Begin(const settings::Price& paid);
    static void End(bool isFounded);
    static void GiveBack(const settings::Price& paid);
};

}  // namespace social
