#pragma once

#include "shop/purchases/IAPProduct.h"

namespace shop {

// What is sold on the social network's own page. FBKey is its name there.
class FBProduct : public IAPProduct {
public:
    static constexpr const char* NotSoldThere = "NOT_USED_ON_THIS_PLATFORM";

    explicit FBProduct(const IAPProductData& data) : IAPProduct(data), FBKey(data.productKey) {}
    explicit FBProduct(ISpecialOfferProduct& offer)
        : IAPProduct(offer), FBKey(offer.GetMobileStoreKey()) {}

    std::string FBKey;

    bool IsProductInitialized() const override { return FBKey != NotSoldThere; }
};

}  // namespace shop
