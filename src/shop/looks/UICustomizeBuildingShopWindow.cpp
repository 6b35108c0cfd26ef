/*
 * Shows an item with the price chosen for it and closes as accepted if the purse can pay.
 */
#include "shop/looks/UICustomizeBuildingShopWindow.h"

#include "game/Purse.h"

namespace shop {

FIELDS(UICustomizeBuildingShopWindow, icon, itemName, uiPrice, balance)
METHODS(UICustomizeBuildingShopWindow, TryBuyItem)

void UICustomizeBuildingShopWindow::SetItem(const ShopItem& item) {
    icon->picture = item.Icon();
    itemName->SetText(item.LocalizedShopItemName());
    uiPrice->Refresh(item.ChosenPrice());
    balance->ShowAnother(item.ChosenPrice().currencyType);
}

void UICustomizeBuildingShopWindow::TryBuyItem() {
    // Comes from the widget that SetItem filled, so SetItem must run first. No coins are taken
    // here, and with too few the window stays open.
    const settings::Price& price = uiPrice->price;
    if (game::Purse::Instance()->HasCurrencyAmount(price.value, price.currencyType)) {
        ClosePopupAccepted();
    }
}

}  // namespace shop
