/*
 * Joins the two halves of an offer for money: the offer itself and the StoreSale that knows its
 * product. Each InitByJSON lets its base class read first, then takes its own part from the same
 * JSON.
 */
#include "shop/offers/StoreSpecialOffer.h"

#include <algorithm>

#include "shop/offers/BankReports.h"
#include "shop/offers/SpecialOffersController.h"
#include "shop/purchases/IapController.h"

namespace shop {

void StoreSpecialOffer::InitByJSON(const engine::Json& json) {
    SpecialOffer::InitByJSON(json);
    ReadSale(json);
}

float StoreSpecialOffer::GetLocalizedNewPriceValue() const {
    // Without a product the price is 0.
    const IAPProduct* product = GetIAPProduct();
    return product ? product->GetPrice() : 0;
}

void AdvancedStoreSpecialOffer::InitByJSON(const engine::Json& json) {
    StoreSpecialOffer::InitByJSON(json);
    segments = SpecialOffersController::ReadSegments(json);
}

bool AdvancedStoreSpecialOffer::IsAvailableOnLocation(SpecialOfferLocation where) {
    // Segments are asked anew at each call, so the answer follows the player as they change.
    return StoreSpecialOffer::IsAvailableOnLocation(where) &&
           SpecialOffersController::Instance()->IsInAnySegment(segments);
}

std::string AdvancedStoreSpecialOffer::CurrentSegmentOfferID() const {
    // Asked one id at a time, the first match wins: with a, b and c listed and the player in b and
    // c, it gives b.
    const auto mine = std::ranges::find_if(segments, [](const std::string& id) {
        return SpecialOffersController::Instance()->IsInAnySegment({id});
    });
    return mine == segments.end() ? "" : *mine;
}

void StoreSpecialOfferMiniPack::InitByJSON(const engine::Json& json) {
    SpecialOfferMiniPack::InitByJSON(json);
    ReadSale(json);
}

void StoreSpecialOfferMiniPack::ResultTransaction(IAPProduct& product, TXN_RESULT result,
                                                  const std::string& purchaseName) {
    StoreSale::ResultTransaction(product, result, purchaseName);
    // A failed payment is reported by the base class alone. As this one is authorized, not having
    // been a depositor before is enough to make the player a new one.
    if (result == TXN_RESULT::Authorized) {
        BankReports::PackOfOffer(*this, purchaseName, product.PriceUSD, !isBeforeDepositor,
                                 timeToEnd);
    }
}

}  // namespace shop
