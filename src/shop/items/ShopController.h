#pragma once

#include <vector>

#include "core/types/BaseData.h"
#include "core/util/MonoSingleton.h"
#include "core/util/OrderedMap.h"
#include "shop/items/ShopPacksStorage.h"

namespace shop {

// What the save knows of the shop.
class ShopData : public core::BaseData {
    REFLECTED(core::BaseData)

    struct ShopItemData {
        REFLECTED()
        std::string key;
        Status status = Status::locked;
    };

    bool isAvailable = false;
    bool isShopFUEWatched = false;
    std::vector<ShopItemData> shopItems;

    void Update() override;
};

// The shop of the park: what it sells, and what of it the player has.
class ShopController : public core::MonoSingleton<ShopController> {
    REFLECTED(core::MonoSingleton<ShopController>)

    engine::Ref<ShopPacksStorage> shopPacksStorage;
    bool isAvailable = false;  // it has been opened once, and stays open
    bool isOn = false;
    bool isShopFUEWatched = false;
    std::vector<engine::Ref<ShopItem>> shopItems;
    core::OrderedMap<ShopPackType, std::vector<ShopItem*>> shopItemsDictionary;

    void InitStorage();
    // As the save knows them. May be called again, for another save.
    void InitShopItems();

    // It opens when its quest is complete. One that this story doesn't have keeps nothing shut.
    bool IsOpen();

    // Null when nothing of the kind is sold.
    std::vector<ShopItem*>* GetShopItems(ShopPackType type) {
        return shopItemsDictionary.Find(type);
    }
    std::vector<ShopItem*>* GetAndCheckShopItems(ShopPackType type);
    void CheckShopItemsConditions();  // unlocks what may be sold by now

    // An unknown key changes nothing.
    void BuyShopItem(const std::string& key) { SetShopItemStatus(key, Status::bought); }
    void UnlockShopItem(const std::string& key) { SetShopItemStatus(key, Status::unlocked); }
    void SetShopItemStatus(const std::string& key, Status status);
    ShopItem* FindItem(const std::string& key);  // null when there is none
};

}  // namespace shop
