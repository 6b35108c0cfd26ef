/*
 * Stands in for a store: a purchase goes to the controller as sent and in the same call as
 * authorized, with empty strings for its key and payment id. InitializePaymentSystem() has to come
 * before BuyProduct(), which uses the controller without a check.
 */
#pragma once

#include "shop/purchases/IPaymentSystem.h"
#include "shop/purchases/IapController.h"

namespace shop {

// Gives everything at once and takes no money: for trying what is sold, without any store.
class DefaultPaymentSystem : public IPaymentSystem {
public:
    void InitializePaymentSystem(IapController& controller) override {
        _iapController = &controller;
    }
    bool IsInitialized() const override { return true; }
    void BuyProduct(IAPProduct& product) override {
        _iapController->SendTransaction(product);
        // The last argument marks the purchase as a test, as FBPaymentSystem does with its test
        // payments.
        _iapController->OnProductAuthorized(&product, "", "", true);
    }
    bool IsRestorePurchasesRequired() const override { return false; }
    void RestorePurchases() override {}
    std::unique_ptr<IAPProduct> CreateProductByStoreData(const IAPProductData& data) override {
        return std::make_unique<IAPProduct>(data);
    }
    std::unique_ptr<IAPProduct> CreateProductBySpecialOffer(ISpecialOfferProduct& offer) override {
        return std::make_unique<IAPProduct>(offer);
    }
    int GetPaymentMethodId() const override { return 0; }
    void ValidateNext() override {}

private:
    IapController* _iapController = nullptr;
};

}  // namespace shop
