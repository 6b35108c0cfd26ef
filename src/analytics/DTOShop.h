#pragma once

#include <string>

#include "core/types/SoftCurrencyType.h"

namespace analytics {

// The player is about to buy something of the shop.
struct DTOShop {
    std::string itemId;
    int spentCount = 0;
    core::SoftCurrencyType currencyType = core::SoftCurrencyType::Coins;
    std::string categoryId;
};

}  // namespace analytics
