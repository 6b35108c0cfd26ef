/*
 * Joins the shop's settings with what the save knows and keeps the result on the items themselves.
 * At start the storage is looked up first, then the items take their status from the save or the
 * settings. Later changes are made on the items, and ShopData::Update copies them back into the
 * saved data.
 */
#include "shop/items/ShopController.h"

#include <algorithm>

#include "core/graph/Holds.h"
#include "core/util/Settings.h"
#include "engine/base/FindIn.h"
#include "game/GameSteps.h"
#include "game/save/SavePart.h"
#include "story/quests/QuestSystem.h"

namespace shop {

FIELDS(ShopData::ShopItemData, key, status)
FIELDS(ShopData, isAvailable, isShopFUEWatched, shopItems)
FIELDS(ShopController)

static const game::SavePart<ShopData> shopData("shopData");

static const game::StartStep openShop(game::GameStart::LoadShop, [](game::Start why) {
    ShopController& shop = ShopController::CreateInstance(true);
    // A mere new scene keeps the items as they are. Any other start reads them from the save
    // again, and InitStorage must come first because InitShopItems walks its packs.
    if (why != game::Start::NewScene) {
        shop.InitStorage();
        shop.InitShopItems();
    }
});

void ShopData::Update() {
    ShopController* shop = ShopController::Instance();
    // With no items loaded the saved list stays as it was, or it would be replaced by an empty
    // one.
    if (!shop || shop->shopItems.empty()) {
        return;
    }
    isAvailable = shop->IsOpen();
    isShopFUEWatched = shop->isShopFUEWatched;
    shopItems.clear();
    for (const ShopItem* item : shop->shopItems) {
        shopItems.push_back({item->key, item->status});
    }
}

void ShopController::InitStorage() {
    shopPacksStorage = core::Settings::Find<ShopPacksStorage>();
    // Without a storage isOn is false, so IsOpen can use shopPacksStorage behind that test alone.
    isOn = shopPacksStorage && shopPacksStorage->isOn;
}

void ShopController::InitShopItems() {
    ShopData& saved = game::Saved<ShopData>();
    isAvailable = saved.isAvailable;
    isShopFUEWatched = saved.isShopFUEWatched;
    shopItems.clear();
    shopItemsDictionary.Clear();
    if (!shopPacksStorage) {
        return;
    }
    for (ShopPack& pack : shopPacksStorage->packs) {
        std::vector<ShopItem*> items;
        for (std::unique_ptr<ShopItem>& item : pack.shopItems) {
            const auto* known =
                engine::FindIn(saved.shopItems, item->key, &ShopData::ShopItemData::key);
            // An item that the save has no entry for starts with the status from the settings.
            item->status = known ? known->status : item->serializedStatus;
            items.push_back(item.get());
            // Both lists only point to the items: the packs own them, so the storage has to
            // outlive the lists.
            shopItems.emplace_back(item.get());
        }
        shopItemsDictionary.Add(pack.type, std::move(items));
    }
}

bool ShopController::IsOpen() {
    // The quest is asked only until isAvailable is true.
    if (!isAvailable && isOn) {
        const story::Quest* quest =
            story::QuestSystem::Instance()->GetQuestByName(shopPacksStorage->questIDToUnlockShop);
        isAvailable = !quest || quest->IsComplete();
    }
    return isOn && isAvailable;
}

std::vector<ShopItem*>* ShopController::GetAndCheckShopItems(ShopPackType type) {
    // Goes over the items of all types, not just the wanted one, so that the returned ones have
    // their status up to date.
    CheckShopItemsConditions();
    return GetShopItems(type);
}

void ShopController::CheckShopItemsConditions() {
    for (ShopItem* item : shopItems) {
        // Refresh runs for each item, whatever its status, and before the test, as it may change
        // the status.
        item->Refresh();
        if (item->status != Status::locked) {
            continue;
        }
        bool holds = item->IsForSale();
        for (std::unique_ptr<core::ConditionNode>& condition : item->conditions) {
            // The call stands on the left of the && so that each condition is evaluated even after
            // another has failed.
            holds = core::Holds(*condition) && holds;
        }
        if (holds) {
            item->status = Status::unlocked;
        }
    }
}

void ShopController::SetShopItemStatus(const std::string& key, Status status) {
    if (ShopItem* item = FindItem(key)) {
        item->status = status;
    }
}

ShopItem* ShopController::FindItem(const std::string& key) {
    auto found = std::ranges::find_if(shopItems, [&](ShopItem* item) { return item->key == key; });
    return found == shopItems.end() ? nullptr : found->Get();
}

}  // namespace shop
