#pragma once

#include "shop/items/ShopItem.h"

namespace shop {

enum class ShopPackType { Animals, Buildings, Skins };

// What stands on one shelf of the shop.
class ShopPack : public core::Node {
    REFLECTED(core::Node)

    ShopPack() = default;
    // Lists move them: their items can't be copied.
    ShopPack(ShopPack&&) noexcept = default;
    ShopPack& operator=(ShopPack&&) noexcept = default;

    std::string key;
    ShopPackType type = ShopPackType::Animals;
    std::vector<std::unique_ptr<ShopItem>> shopItems;

    int Length() const { return static_cast<int>(shopItems.size()); }
    ShopItem* GetShopItem(const std::string& key) const;  // null when there is none
};

// All that the shop sells, and when it opens.
class ShopPacksStorage : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    static constexpr const char* File = "settings:ShopSettings";

    std::string questIDToUnlockShop;
    bool isOn = true;
    std::vector<ShopPack> packs;  // one of each type

    ShopPack* GetShopPack(const std::string& key);
    ShopPack* GetShopPack(ShopPackType type);
};

}  // namespace shop
