/*
 * Shows one product of the bank and buys it. An offer found under the product's key can take its
 * place: Sold() gives the offer's product or else the origin, and both the labels and the purchase
 * use it. A tap keeps the key of what is sold and registers this object for results.
 * ResultTransaction() answers to that key alone, and lets go of it once the result is no longer
 * pending.
 */
#include "shop/bank/UIProductBase.h"

#include "core/util/EventManager.h"
#include "engine/base/Format.h"
#include "game/purchases/IAPHistory.h"
#include "shop/offers/BankReports.h"
#include "shop/offers/SpecialOffersController.h"
#include "shop/purchases/IapController.h"

namespace shop {

FIELDS(UIProductDiscount, _discountTextElement, _oldPriceTextElement)
FIELDS(UIProductBase, coinsTextElement, priceTextElement, _productDiscount)
METHODS(UIProductBase, OnButtonClick)

// --- what it shows

void UIProductDiscount::SetDiscount(int percent, const std::string& oldPrice) {
    _discountTextElement->SetText(engine::Format("-{0}%", percent));
    _oldPriceTextElement->SetText(oldPrice);
}

void UIProductBase::OnOriginSet() {
    // With the key cleared, a late result for the previous product no longer matches.
    beingBought.clear();
    Object().SetName(Origin()->Key);
    UpdateDiscount();
}

static SpecialOffer* FindOffer(const IAPProduct& product) {
    auto* offers = SpecialOffersController::Instance();
    return offers ? offers->GetBankSpecialOffer(product.Key) : nullptr;
}

IAPProduct& UIProductBase::Sold() const {
    // The cast gives null both without an offer and for one that sells no product, and either way
    // the origin is sold.
    auto* offer = dynamic_cast<ISpecialOfferProduct*>(FindOffer(*Origin()));
    IAPProduct* product = offer ? offer->GetIAPProduct() : nullptr;
    return product ? *product : *Origin();
}

void UIProductBase::UpdateDiscount() {
    const IAPProduct& sold = Sold();
    if (coinsTextElement && sold.GetTotalCoinsValue() > 0) {
        coinsTextElement->SetText(std::to_string(sold.GetTotalCoinsValue()));
    }
    priceTextElement->SetText(sold.GetPriceText());
    // Asks for the offer itself, so the discount shows even if Sold() fell back to the origin.
    const SpecialOffer* offer = FindOffer(*Origin());
    if (_productDiscount) {
        _productDiscount->Object().SetActive(offer != nullptr);
    }
    if (_productDiscount && offer) {
        _productDiscount->SetDiscount(offer->Percent(), offer->GetLocalizedOldPriceText());
    }
}

// --- buying

void UIProductBase::OnButtonClick() {
    if (!Origin()) {
        return;
    }
    IAPProduct& sold = Sold();
    beingBought = sold.Key;
    // Taken before buying: when the result comes, the history may already count this purchase, and
    // a first one couldn't be told apart.
    isBeforeDepositor = game::IAPHistory::Saved().IsDepositor();
    // Removed first, so a second tap doesn't register it twice.
    core::EventManager::RemoveHandler(this);
    core::EventManager::AddHandler(this);
    IapController::Instance()->BuyProductID(sold);
}

// An offer reports its purchases itself.
void UIProductBase::ResultTransaction(IAPProduct* product, TXN_RESULT result,
                                      const std::string& purchaseName, const std::string&, bool) {
    if (!product || product->Key != beingBought) {
        return;
    }
    if (!product->IsOfferProduct) {
        BankReports::Purchase(*product, result, purchaseName,
                              !isBeforeDepositor && result == TXN_RESULT::Authorized);
    }
    // A pending purchase gets another result later, so key and registration stay until then.
    if (result != TXN_RESULT::Pending) {
        beingBought.clear();
        core::EventManager::RemoveHandler(this);
    }
}

void UIProductBase::WhenDestroyed() {
    core::EventManager::RemoveHandler(this);
}

}  // namespace shop
