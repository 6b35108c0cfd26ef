/*
 * Makes a product from store data or from an offer, and in both cases ends with a contents pack
 * that isn't null, so others dereference it without asking. Price and currency are virtual, and
 * the text for the player is put together from them.
 */
#include "shop/purchases/IAPProduct.h"

#include "core/util/Settings.h"
#include "engine/base/Format.h"
#include "game/products/RewardsList.h"
#include "shop/purchases/IAPSettings.h"

namespace shop {

IAPProduct::IAPProduct(const IAPProductData& data)
    : Key(data.productKey),
      HistoryKey(data.productKey),
      ProductsPack(core::Settings::Get<IAPSettings>().GetProductsPack(data.rewards)),
      PriceUSD(data.price) {}

// The pack is copied: the offer may be gone before the purchase has come.
static std::shared_ptr<game::ProductsPack> Copy(game::ProductsPack* pack) {
    auto copy = std::make_shared<game::ProductsPack>();
    // An offer without a pack gives an empty one, not null.
    if (pack) {
        for (const game::Product& product : pack->Products()) {
            copy->Products().emplace_back(product.Count(), product.Source());
        }
    }
    copy->WhenRead();
    return copy;
}

IAPProduct::IAPProduct(ISpecialOfferProduct& offer)
    : Key(offer.GetProductKey()),
      HistoryKey(offer.GetHistoryKey()),
      ProductsPack(Copy(offer.GetProductsPack())),
      PriceUSD(offer.GetUSDPrice()),
      OfferVersion(offer.GetOfferVersion()),
      IsOfferProduct(true),
      PreviousKey(offer.GetPreviousProductKey()) {}

std::string IAPProduct::GetPriceText() const {
    // With a price of 4.99 in USD this gives "4.99 USD".
    return engine::Format("{0:F2} {1}", GetPrice(), GetCurrency());
}

int IAPProduct::GetTotalCoinsValue() const {
    const game::Product* coins = game::RewardsList::GetCoinsReward(*ProductsPack);
    // A pack without coins counts as 0.
    return coins ? coins->Count() : 0;
}

}  // namespace shop
