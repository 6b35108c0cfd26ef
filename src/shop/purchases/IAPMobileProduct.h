#pragma once

#include <optional>

#include "shop/purchases/IAPProduct.h"
#include "shop/store/Store.h"

namespace shop {

// What the phone's store sells. Its price is the store's own as soon as that has opened.
class IAPMobileProduct : public IAPProduct {
public:
    explicit IAPMobileProduct(const IAPProductData& data)
        : IAPProduct(data), GPKey(data.gpProductId), IOSKey(data.iosProductId) {}
    explicit IAPMobileProduct(ISpecialOfferProduct& offer)
        : IAPProduct(offer), GPKey(offer.GetMobileStoreKey()) {}

    std::string GPKey;  // for all stores but the one of iOS
    std::string IOSKey;
    std::optional<StoreProduct> MobileProductData;

    bool IsProductInitialized() const override { return MobileProductData.has_value(); }
    float GetPrice() const override {
        return MobileProductData ? static_cast<float>(MobileProductData->localizedPrice) : PriceUSD;
    }
    std::string GetPriceText() const override {
        return MobileProductData ? MobileProductData->localizedPriceString
                                 : IAPProduct::GetPriceText();
    }
    std::string GetCurrency() const override { return GetIsoCurrencyCode(); }
    std::string GetIsoCurrencyCode() const override {
        return MobileProductData ? MobileProductData->isoCurrencyCode : "USD";
    }
};

}  // namespace shop
