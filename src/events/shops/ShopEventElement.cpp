/*
 * Ties a shop item to the window of its event. A purchase goes through the base class and, during
 * a scene, on to the event's window; LeadToMore opens the window for missing currency instead.
 * Both close the shop first.
 */
#include "events/shops/ShopEventElement.h"

#include "events/CompositeEventItem.h"
#include "game/Purse.h"
#include "shop/UINotEnoughKeysWindow.h"
#include "story/graph/ActionManager.h"
#include "ui/windows/UIMainController.h"

namespace events {

FIELDS(ShopEventElement)

void ShopEventElement::Refresh() {
    // This overwrites even a bought status, so it must come before the base's Refresh, which can
    // then still change it.
    status = IsForSale() ? park::Status::unlocked : park::Status::locked;
    BuildingShopItem::Refresh();
}

void ShopEventElement::Buy(const settings::Price& price) {
    BuildingShopItem::Buy(price);
    // Asked after the base's Buy, so a scene which that has started counts too. Without a scene
    // the shop stays open.
    if (event && story::ActionManager::Plays()) {
        CloseShop();
        event->ShowPopup();  // when the scene is over
    }
}

void ShopEventElement::CloseShop() const {
    if (UIEventWindow* window = event ? event->GetSpecialEventPopup() : nullptr) {
        window->ClosePopupAccepted();
    }
}

// Levels have it.
void ShopEventElement::LeadToMore(const settings::Price& price) {
    CloseShop();
    if (auto* window = ui::Window<shop::UINotEnoughKeysWindow>()) {
        window->currencyType = price.currencyType;
        // With a price of 40 and 25 in the purse, 15 are missing.
        window->missing = price.value - game::Purse::Instance()->GetCurrency(price.currencyType);
        window->OpenWindow();
    }
}

}  // namespace events
