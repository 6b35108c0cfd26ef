/*
 * Draws a card from its item: the panel of its status, the icon, the name and the prices. A price
 * button buys through the item at once, while a tap on the card goes to the container, which shows
 * the description.
 */
#include "shop/lists/UIShopItem.h"

#include "engine/scene/SceneObject.h"
#include "shop/lists/UIShopItemContainer.h"

namespace shop {

FIELDS(UIShopStatus, icon)
FIELDS(UIShopItem, prices, lockedStatus, unlockedStatus, boughtStatus, name)
METHODS(UIShopItem, OnChoise)

void UIShopStatus::SetStatus(const engine::PictureName& picture) {
    Object().SetActive(true);
    icon->picture = picture;
}

void UIShopItem::OnOriginSet() {
    Object().SetName(Origin()->key);
    // All panels go off first, since a card that is set up again may still show the one of an
    // earlier status.
    for (UIShopStatus* panel : {lockedStatus.Get(), unlockedStatus.Get(), boughtStatus.Get()}) {
        panel->Disable();
    }
    const Status status = Origin()->status;
    UIShopStatus& shown = status == Status::bought     ? *boughtStatus
                          : status == Status::unlocked ? *unlockedStatus
                                                       : *lockedStatus;
    shown.SetStatus(Origin()->Icon());
    SetPrices();
    name->SetStyle(status == Status::locked ? "caption" : "text");
    name->SetText(Origin()->LocalizedShopItemName());
}

void UIShopItem::SetPrices() {
    const std::vector<settings::Price> all = Origin()->Prices();
    // Goes by the widgets: with two of them and one price the second is switched off, and prices
    // beyond the widgets aren't shown.
    for (std::size_t i = 0; i < prices.size(); ++i) {
        ui::UIPrice& shown = *prices[i];
        shown.Object().SetActive(i < all.size());
        if (i < all.size()) {
            shown.Refresh(all[i]);
            shown.button->interactable = Bank::MayPay(all[i].value);
            // Handlers of an earlier setup go first, or they would buy at an old price. The new
            // one keeps a copy of its price, because the list ends with this method.
            shown.button->clicked.Clear();
            shown.button->clicked.Add(this, [this, price = all[i]] { Origin()->Buy(price); });
        }
    }
}

void UIShopItem::OnChoise() {
    parentContainer->OnChoise(*Origin());
}

}  // namespace shop
