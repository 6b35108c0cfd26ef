#pragma once

#include <memory>
#include <string>

#include "engine/base/Ref.h"
#include "game/products/ProductsPack.h"
#include "shop/purchases/ISpecialOfferProduct.h"
#include "shop/purchases/StoreProductsData.h"

namespace shop {

// Something that can be bought for money, and what one gets for it. Each way of paying has a kind
// of its own.
class IAPProduct : public engine::Referable {
public:
    explicit IAPProduct(const IAPProductData& data);
    explicit IAPProduct(ISpecialOfferProduct& offer);

    std::string Key;         // also for the store
    std::string HistoryKey;  // under which the history counts it
    std::shared_ptr<game::ProductsPack> ProductsPack;
    float PriceUSD = 0;
    int OfferVersion = 0;  // 0 outside of offers
    bool IsOfferProduct = false;
    std::string PreviousKey;  // of the product whose place an offer takes

    virtual bool IsProductInitialized() const { return true; }
    virtual float GetPrice() const { return PriceUSD; }
    virtual std::string GetCurrency() const { return "USD"; }
    virtual std::string GetIsoCurrencyCode() const { return "USD"; }

    int GetTotalCoinsValue() const;
    virtual std::string GetPriceText() const;  // as the player is shown it
};

}  // namespace shop
