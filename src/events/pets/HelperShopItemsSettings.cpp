/*
 * Finds the packs of one kind of helper by a search through Items for its currency type.
 */
#include "events/pets/HelperShopItemsSettings.h"

#include "engine/base/FindIn.h"

namespace events {

FIELDS(HelperShopItemOption, Quantity, CoinPrice)
FIELDS(HelperShopItem, Type, Options)
FIELDS(HelperShopItemsSettings, Items)

const HelperShopItem* HelperShopItemsSettings::GetItem(core::SoftCurrencyType type) const {
    return engine::FindIn(Items, type, &HelperShopItem::Type);
}

}  // namespace events
