#include "shop/lists/UIShopItemContainer.h"

namespace shop {

FIELDS(UIShopItemContainer, descriptionText, setBoughtLast)

void UIShopItemContainer::UpdateContainer(const std::vector<ShopItem*>& items) {
    descriptionText->SetText("");
    Foreach([this](UIShopItem& card) { DestroyInstance(card); });
    auto show = [this](ShopItem& item) {
        UIShopItem& card = Contains(item) ? *GetByOrigin(item) : *Add(item);
        card.parentContainer = this;
        card.SetOrigin(&item);
        card.Object().SetActive(true);
        card.Object().SetSiblingIndex(static_cast<int>(elementsRoot->Object().Children().size()));
    };
    auto isLast = [this](const ShopItem& item) {
        return setBoughtLast && item.status == Status::bought;
    };
    for (bool last : {false, true}) {
        for (ShopItem* item : items) {
            if (isLast(*item) == last) {
                show(*item);
            }
        }
    }
    UpdateContainer();
}

void UIShopItemContainer::OnChoise(const ShopItem& item) {
    descriptionText->SetText(item.LocalizedShopItemDescription());
}

}  // namespace shop
