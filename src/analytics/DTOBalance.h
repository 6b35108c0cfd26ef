#pragma once

#include <map>

#include "core/types/BoosterType.h"
#include "core/types/SoftCurrencyType.h"

namespace analytics {

// What the player has when the game starts.
struct DTOBalance {
    int levelId = 0;
    std::map<core::SoftCurrencyType, int> currency;
    std::map<core::BoosterType, int> booster;
    int totalFriendsCount = 0;
    bool isDepositor = false;
};

}  // namespace analytics
