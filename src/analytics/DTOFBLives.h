#pragma once

#include <map>

#include "core/types/SoftCurrencyType.h"

namespace analytics {

// The player has asked friends for a life, or given them one.
struct DTOFBLives {
    int levelId = 0;
    std::map<core::SoftCurrencyType, int> currency;
    bool isDepositor = false;
    int selectedFriendsCount = 0;
    int totalFriendsCount = 0;
};

}  // namespace analytics
