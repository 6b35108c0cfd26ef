/*
 * Reads the price and product keys of an offer from JSON, looks its product up in the
 * IapController's storage, then buys it and reports the result. ReadSale has to come first, since
 * lookups go by the ProductKey it fills in. SendTransaction notes how things stood before payment,
 * and ResultTransaction judges the outcome by those notes.
 */
#include "shop/offers/StoreSale.h"

#include "engine/base/Format.h"
#include "game/purchases/IAPHistory.h"
#include "settings/ConstantsNetwork.h"
#include "shop/offers/BankReports.h"
#include "shop/purchases/IapController.h"

namespace shop {

void StoreSale::ReadSale(const engine::Json& json) {
    const std::string platform = settings::ConstantsNetwork::GetPlatformType();
    // The product has one store key and one price for each platform: for a platform called "abc"
    // they stand under "abc" and "$abc".
    const engine::Json& product = json["productKey"];
    ProductKey = product["key"].Text();
    StoreKey = product[platform].Text();
    Price = static_cast<float>(product["$" + platform].Real());
    PreviousProductKey = json["previousProductKey"]["key"].Text();
}

IAPProduct* StoreSale::GetIAPProduct() const {
    return IapController::Instance()->ProductsStorage.GetItemByProductKey(ProductKey);
}

bool StoreSale::IsInStore() const {
    const IAPProduct* product = GetIAPProduct();
    return product && IapController::Instance()->IsInitialized() && product->IsProductInitialized();
}

bool StoreSale::WasBought() const {
    return game::IAPHistory::Saved().IsOfferProductPurchased(ProductKey, GetOfferVersion());
}

// Empty for a key that the storage doesn't know.
std::string StoreSale::PriceOf(const std::string& key) const {
    const IAPProduct* product = IapController::Instance()->ProductsStorage.GetItemByProductKey(key);
    return product ? product->GetPriceText() : "";
}

void StoreSale::Buy() const {
    if (IAPProduct* product = GetIAPProduct()) {
        IapController::Instance()->BuyProductID(*product);
    }
}

void StoreSale::SendTransaction() {
    // Noted before the payment, so that a first purchase can still be told from a later one.
    isBeforeDepositor = game::IAPHistory::Saved().IsDepositor();
    timeToEnd = WholeOffer().GetSecondsLeft();
}

void StoreSale::ResultTransaction(IAPProduct& product, TXN_RESULT result,
                                  const std::string& purchaseName) {
    const bool isNewDepositor = !isBeforeDepositor && result == TXN_RESULT::Authorized;
    // The whole offer's locations decide, so a pack is reported the way its parent is.
    if (Meet(WholeOffer().LocationFlags(), SpecialOfferLocation::AnyBank)) {
        BankReports::Purchase(product, result, purchaseName, isNewDepositor);
    } else {
        BankReports::OfferPurchase(Sold(), product, result, purchaseName, isNewDepositor,
                                   timeToEnd);
    }
}

}  // namespace shop
