#pragma once

#include <memory>

#include "shop/purchases/IAPProduct.h"

namespace shop {

class IapController;

// A way of paying. What it has to tell, it tells the controller.
class IPaymentSystem {
public:
    virtual ~IPaymentSystem() = default;

    virtual void InitializePaymentSystem(IapController& controller) = 0;
    virtual bool IsInitialized() const = 0;
    virtual void BuyProduct(IAPProduct& product) = 0;
    virtual bool IsRestorePurchasesRequired() const = 0;
    virtual void RestorePurchases() = 0;
    virtual std::unique_ptr<IAPProduct> CreateProductByStoreData(const IAPProductData& data) = 0;
    virtual std::unique_ptr<IAPProduct> CreateProductBySpecialOffer(
        ISpecialOfferProduct& offer) = 0;
    virtual int GetPaymentMethodId() const = 0;
    virtual void ValidateNext() = 0;  // a receipt may wait for the game server
};

}  // namespace shop
