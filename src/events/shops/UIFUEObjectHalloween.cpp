/*
 * Leads the player from the event's icon to a first purchase in its shop. A click opens the popup,
 * and once that is ready ShowFirst picks the first card for sale, fills up the purse to its price
 * and moves the tutorial on. BuyFirstItem then buys what was picked. Without a popup the tutorial
 * closes at once.
 */
#include "events/EventController.h"
#include "events/shops/ShopEventPart.h"
#include "events/shops/UIShopSpecialEventPopup.h"
#include "game/Purse.h"
#include "tutorials/UIFUEObject.h"

namespace events {

// The shop of an event: its icon, and the first thing there, which is a present.
class UIFUEObjectHalloween : public tutorials::UIFUEObject {
    REFLECTED(tutorials::UIFUEObject)

    std::string eventID = "Halloween2019";

    void OnHalloweenButtonClick() {
        auto* popup = EventController::FindPopup<UIShopSpecialEventPopup>(eventID);
        if (!popup) {
            return CloseFue();
        }
        Hold(*popup);
        popup->OpenWindow();
        // OpenWindow has to run before this, as it fills the container in which ShowFirst looks
        // for a card.
        WhenReady(*popup, [this, popup = engine::Ref(popup)] { ShowFirst(*popup); });
    }

    void BuyFirstItem() {
        CloseFue();
        // Empty when nothing was for sale; then the tutorial just closes.
        if (item) {
            item->Buy(item->prices.front());
        }
    }

private:
    void ShowFirst(const UIShopSpecialEventPopup& popup) {
        const shop::UIShopItem* card = popup.FindFirstForSale();
        item = card ? card->Origin() : nullptr;
        if (item) {
            GiveWhatIsMissing(item->prices.front());
        }
        ShowNext(card ? &card->prices[0]->Object() : nullptr, card);
    }

    // So whoever is shown it twice has no more of it.
    static void GiveWhatIsMissing(const settings::Price& price) {
        game::Purse& purse = *game::Purse::Instance();
        // With a price of 40 and 25 in the purse, 15 are added; with 40 or more, nothing is.
        const int missing = price.value - purse.GetCurrency(price.currencyType);
        if (missing > 0) {
            purse.AddCurrency(missing, price.currencyType);
        }
    }

    // Carries the choice of ShowFirst over to BuyFirstItem, so that the thing bought is the one
    // whose price was made up.
    engine::Ref<shop::ShopItem> item;
};

FIELDS(UIFUEObjectHalloween, eventID)
METHODS(UIFUEObjectHalloween, OnHalloweenButtonClick, BuyFirstItem)

}  // namespace events
