#pragma once

#include "shop/UICurrencyDisplay.h"
#include "shop/items/ShopItem.h"
#include "ui/widgets/UIPrice.h"
#include "ui/windows/UIPopupWindow.h"

namespace shop {

// Asks whether the thing that stands in the park now is to be bought. It only asks: whoever opened
// it goes by the answer. Known by its file's name: "CustomizeBuildingShop".
class UICustomizeBuildingShopWindow : public ui::UIPopupWindow {
    REFLECTED(ui::UIPopupWindow)

    engine::Ref<engine::Image> icon;
    engine::Ref<engine::Label> itemName;
    engine::Ref<ui::UIPrice> uiPrice;
    engine::Ref<UICurrencyDisplay> balance;  // what the player has of that

    void SetItem(const ShopItem& item);
    void TryBuyItem();  // yes, if it can be paid
};

}  // namespace shop
