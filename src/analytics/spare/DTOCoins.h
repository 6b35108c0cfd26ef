#pragma once

#include <string>

namespace analytics {

// Something was bought for coins.
struct DTOCoins {
    std::string itemId;
    std::string categoryId;
    int levelId = 0;
    int coinsBalance = 0;
};

}  // namespace analytics
