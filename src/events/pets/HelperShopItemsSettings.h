#pragma once

#include <vector>

#include "core/types/SoftCurrencyType.h"
#include "engine/data/DataAsset.h"

namespace events {

struct HelperShopItemOption {
    REFLECTED()
    int Quantity = 1;
    int CoinPrice = 0;
};

struct HelperShopItem {
    REFLECTED()
    core::SoftCurrencyType Type = core::SoftCurrencyType::RaccoonHelper;
    std::vector<HelperShopItemOption> Options;
};

// In how many at a time, and for how much, helpers can be had. Of each kind the first ones come for
// nothing, when the player is shown around.
class HelperShopItemsSettings : public engine::DataAsset {
    REFLECTED(engine::DataAsset)

    std::vector<HelperShopItem> Items;

    const HelperShopItem* GetItem(core::SoftCurrencyType type) const;  // null when it isn't sold
};

}  // namespace events
