#pragma once

#include <map>

#include "core/settings/SoftCurrencyType.h"
#include "match3/hud/BoosterType.h"

namespace analytics {

// What the player has when the game starts.
struct DTOBalance {
    int levelId = 0;
    std::map<core::SoftCurrencyType, int> currency;
    std::map<match3::BoosterType, int> booster;
    int totalFriendsCount = 0;
    bool isDepositor = false;
};

}  // namespace analytics
