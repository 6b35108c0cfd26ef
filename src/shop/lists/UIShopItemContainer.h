#pragma once

#include "shop/lists/UIShopItem.h"
#include "ui/toolkit/UIContainer.h"

namespace shop {

// The cards of one shelf. Those that it doesn't need stay, switched off.
class UIShopItemContainer : public ui::UIContainer<UIShopItem, ShopItem, std::string> {
    REFLECTED(ui::UIContainer<UIShopItem, ShopItem, std::string>)

    engine::Ref<engine::Label> descriptionText;

    std::string GetKey(const ShopItem& item) const override { return item.key; }
    void DestroyInstance(UIShopItem& card) override { card.Object().SetActive(false); }

    using Base::UpdateContainer;
    void UpdateContainer(std::vector<ShopItem*> items);
    void OnChoise(const ShopItem& item);
};

}  // namespace shop
