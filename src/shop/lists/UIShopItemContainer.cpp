/*
 * Shows one shelf's cards, sorted by status, and the description of the tapped one. Cards are
 * reused by item key and switched on only while their item is on the shelf.
 */
#include "shop/lists/UIShopItemContainer.h"

#include <algorithm>

namespace shop {

FIELDS(UIShopItemContainer, descriptionText)

// What can be bought comes first, then what the player has.
static int PlaceOf(const ShopItem* item) {
    return item->status == Status::unlocked ? 0 : item->status == Status::bought ? 1 : 2;
}

void UIShopItemContainer::UpdateContainer(std::vector<ShopItem*> items) {
    descriptionText->SetText("");
    Foreach([this](UIShopItem& card) { DestroyInstance(card); });
    // Sorts its own copy, so the caller's list keeps its order. Being stable, it turns locked A,
    // unlocked B, unlocked C into B, C, A.
    std::ranges::stable_sort(items, {}, PlaceOf);
    for (ShopItem* item : items) {
        UIShopItem& card = Contains(*item) ? *GetByOrigin(*item) : *Add(*item);
        card.parentContainer = this;
        card.SetOrigin(item);
        card.Object().SetActive(true);
        card.Object().SetSiblingIndex(static_cast<int>(elementsRoot->Object().Children().size()));
    }
    UpdateContainer();
}

void UIShopItemContainer::OnChoise(const ShopItem& item) {
    descriptionText->SetText(item.LocalizedShopItemDescription());
}

}  // namespace shop
