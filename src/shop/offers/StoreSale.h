#pragma once

#include "engine/base/Json.h"
#include "shop/offers/ISpecialOffer.h"
#include "shop/purchases/IPaymentHandler.h"
#include "shop/purchases/ISpecialOfferProduct.h"

namespace shop {

// What offers and packs of offers have in common that are sold for money.
class StoreSale : public ISpecialOfferProduct {
public:
    std::string GetProductKey() const override { return ProductKey; }
    std::string GetHistoryKey() const override { return ProductKey; }
    float GetUSDPrice() const override { return Price; }
    std::string GetMobileStoreKey() const override { return StoreKey; }
    IAPProduct* GetIAPProduct() const override;
    std::string GetPreviousProductKey() const override { return PreviousProductKey; }

    bool IsInStore() const;  // its price is known
    bool WasBought() const;  // in this version

    // The offers controller tells it of its own purchases.
    void SendTransaction();
    virtual void ResultTransaction(IAPProduct& product, TXN_RESULT result,
                                   const std::string& purchaseName);

protected:
    void ReadSale(const engine::Json& json);
    void Buy() const;
    std::string PriceOf(const std::string& key) const;
    virtual ISpecialOffer& Sold() = 0;        // itself
    virtual ISpecialOffer& WholeOffer() = 0;  // it may be a pack among several

    std::string ProductKey;
    std::string StoreKey;
    std::string PreviousProductKey;  // whose price is crossed out
    float Price = 0;                 // in US dollars

    // As it was when the purchase began
    bool isBeforeDepositor = false;
    int timeToEnd = 0;
};

}  // namespace shop
