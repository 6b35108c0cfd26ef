#include "shop/bank/UIProductBase.h"

#include "core/util/EventManager.h"
#include "game/purchases/IAPHistory.h"
#include "shop/offers/BankReports.h"
#include "shop/purchases/IapController.h"

namespace shop {

FIELDS(UIProductBase, coinsTextElement, priceTextElement, iconImage)
METHODS(UIProductBase, OnButtonClick)

// The more there are, the larger the heap.
static const char* PictureFor(int coins) {
    return coins < 1000   ? "shared:ui/coins-1"
           : coins < 3000 ? "shared:ui/coins-2"
           : coins < 8000 ? "shared:ui/coins-3"
                          : "shared:ui/coins-5";
}

void UIProductBase::OnOriginSet() {
    isBeingBought = false;
    Object().SetName(Origin()->Key);
    coinsTextElement->SetText(std::to_string(Origin()->GetTotalCoinsValue()));
    priceTextElement->SetText(Origin()->GetPriceText());
    iconImage->picture = PictureFor(Origin()->GetTotalCoinsValue());
}

void UIProductBase::OnButtonClick() {
    if (isBeingBought || !Origin()) {
        return;
    }
    isBeingBought = true;
    isBeforeDepositor = game::IAPHistory::Saved().IsDepositor();
    core::EventManager::RemoveHandler(this);
    core::EventManager::AddHandler(this);
    IapController::Instance()->BuyProductID(*Origin());
}

void UIProductBase::ResultTransaction(IAPProduct* product, TXN_RESULT result,
                                      const std::string& purchaseName, const std::string&, bool) {
    if (!product || !Origin() || product->Key != Origin()->Key) {
        return;
    }
    BankReports::Purchase(*product, result, purchaseName,
                          !isBeforeDepositor && result == TXN_RESULT::Authorized);
    if (result != TXN_RESULT::Pending) {
        isBeingBought = false;
        core::EventManager::RemoveHandler(this);
    }
}

void UIProductBase::WhenDestroyed() {
    core::EventManager::RemoveHandler(this);
}

}  // namespace shop
