/*
 * Finds packs by key or type and items by key. The results point into the storage's own lists,
 * which keep the ownership.
 */
#include "shop/items/ShopPacksStorage.h"

#include "engine/base/FindIn.h"

namespace shop {

NAMES(ShopPackType, Animals, Buildings, Skins)
FIELDS(ShopPack, key, type, shopItems)
FIELDS(ShopPacksStorage, questIDToUnlockShop, isOn, packs)

ShopItem* ShopPack::GetShopItem(const std::string& itemKey) const {
    // FindIn gives a pointer to the unique_ptr in the list, so it is tested before the item is
    // taken from it.
    auto* item = engine::FindIn(shopItems, itemKey, [](const auto& each) { return each->key; });
    return item ? item->get() : nullptr;
}

ShopPack* ShopPacksStorage::GetShopPack(const std::string& packKey) {
    return engine::FindIn(packs, packKey, &ShopPack::key);
}

ShopPack* ShopPacksStorage::GetShopPack(ShopPackType type) {
    return engine::FindIn(packs, type, &ShopPack::type);
}

}  // namespace shop
