#pragma once

#include <map>

#include "game/settings/SoftCurrencyType.h"
#include "match3/boosters/BoosterType.h"

namespace analytics {

// What the player has when the game starts.
struct DTOBalance {
    int levelId = 0;
    std::map<game::SoftCurrencyType, int> currency;
    std::map<match3::BoosterType, int> booster;
    int totalFriendsCount = 0;
    bool isDepositor = false;
};

}  // namespace analytics
