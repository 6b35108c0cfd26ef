#include "game/Purse.h"
#include "journal/lessons/JournalTutorial.h"
#include "shop/items/ShopController.h"
#include "shop/lists/UIShopItem.h"

namespace journal {

// The shop of the journal. What he presses shows itself in the park, and he is asked before he
// pays.
class UIFUEObjectOpenShop : public JournalTutorial {
    REFLECTED(JournalTutorial)

    engine::Ref<shop::ShopItem> item;

    void OnJournalAction() {
        shop::ShopController::Instance()->isAvailable = true;
        OpenJournalFor("Shop");
    }

    void OnShopAction() {
        OpenPage("Shop");
        const auto* card = FindCard<shop::UIShopItem>("Shop", [](const auto& shown) {
            const std::vector<settings::Price> prices = shown.Origin()->Prices();
            return shown.Origin()->status == park::Status::unlocked && !prices.empty() &&
                   game::Purse::Instance()->HasCurrencyAmount(prices[0].value,
                                                              prices[0].currencyType);
        });
        item = card ? card->Origin() : nullptr;
        ShowNext(card ? &card->prices[0]->Object() : nullptr, card);
    }

    void OnShopItemAction() {
        CloseFue();
        if (item) {
            item->Buy(item->Prices().front());
        }
    }

    // Whoever broke it off knows of the shop, too.
    void OnClose() override {
        JournalTutorial::OnClose();
        shop::ShopController::Instance()->isShopFUEWatched = true;
    }
};

FIELDS(UIFUEObjectOpenShop)
METHODS(UIFUEObjectOpenShop, OnJournalAction, OnShopAction, OnShopItemAction)

}  // namespace journal
