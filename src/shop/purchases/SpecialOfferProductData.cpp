/*
 * Keeps an offer's keys, price, version and rewards in plain fields, and builds its pack from them
 * again on demand.
 */
#include "shop/purchases/SpecialOfferProductData.h"

#include "core/util/Settings.h"
#include "shop/purchases/IAPSettings.h"
#include "shop/purchases/IapController.h"

namespace shop {

FIELDS(SpecialOfferProductData, k, pk, hk, r, p, v)

SpecialOfferProductData::SpecialOfferProductData(ISpecialOfferProduct& offer)
    : k(offer.GetProductKey()),
      pk(offer.GetMobileStoreKey()),
      hk(offer.GetHistoryKey()),
      p(offer.GetUSDPrice()),
      v(offer.GetOfferVersion()) {
    // An offer without a pack leaves the rewards empty.
    if (game::ProductsPack* sold = offer.GetProductsPack()) {
        r = IAPSettings::GetRewards(*sold);
    }
}

// The product must have a pack, as it is dereferenced unchecked. The store's key stays empty here.
SpecialOfferProductData::SpecialOfferProductData(const IAPProduct& product)
    : k(product.Key),
      hk(product.HistoryKey),
      r(IAPSettings::GetRewards(*product.ProductsPack)),
      p(product.PriceUSD),
      v(product.OfferVersion) {}

game::ProductsPack* SpecialOfferProductData::GetProductsPack() {
    // Made at the first call and then kept. This object owns it, so the pointer is good only as
    // long as the object lives.
    if (!pack) {
        pack = core::Settings::Get<IAPSettings>().GetProductsPack(r);
    }
    return pack.get();
}

// Null too while there is no IapController.
IAPProduct* SpecialOfferProductData::GetIAPProduct() const {
    IapController* purchases = IapController::Instance();
    return purchases ? purchases->ProductsStorage.GetItemByProductKey(k) : nullptr;
}

}  // namespace shop
