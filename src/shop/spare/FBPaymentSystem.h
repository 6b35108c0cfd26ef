#pragma once

#include <map>
#include <string>
#include <vector>

#include "account/CheckResponse.h"
#include "shop/purchases/IPaymentSystem.h"
#include "shop/spare/FBProduct.h"
#include "shop/spare/FacebookCanvas.h"

namespace shop {

enum class FBPaymentStatus { NotConsumed, ConsumedOnClient, WaitingForServer, ConsumedOnServer };

// Buying on the social network's page. Its dialog only says that somebody has paid; the player gets
// it when the game server lists the payment with its signs of life. A build for that page passes
// that list on, tells the server what was given, and then calls OnPaymentsConsumedOnServer().
class FBPaymentSystem : public IPaymentSystem, public engine::Referable {
public:
    explicit FBPaymentSystem(FacebookCanvas& canvas) : canvas(canvas) {}

    using Payments = std::vector<account::CheckResponse::PaymentsData>;
    void CheckPaymentsOnServer(const Payments& payments);
    // Those that the player has for good, and of which the server doesn't know that yet.
    std::vector<std::string> GetConsumedOnClientPaymentIds();
    void OnPaymentsConsumedOnServer();

    void InitializePaymentSystem(IapController& controller) override;
    bool IsInitialized() const override { return _iapController != nullptr; }
    void BuyProduct(IAPProduct& product) override;
    bool IsRestorePurchasesRequired() const override { return false; }
    void RestorePurchases() override {}
    std::unique_ptr<IAPProduct> CreateProductByStoreData(const IAPProductData& data) override;
    std::unique_ptr<IAPProduct> CreateProductBySpecialOffer(ISpecialOfferProduct& offer) override;
    int GetPaymentMethodId() const override { return 1; }
    void ValidateNext() override {}

private:
    static std::string PageOf(const FBProduct& product);
    static std::string KeyOf(std::string page);
    FBProduct* GetFbProductByFBKey(const std::string& key) const;
    void OnAnswer(const std::string& productKey, const FacebookCanvas::PayAnswer& answer);
    void Grant(const account::CheckResponse::PaymentsData& payment);
    void Grant(FBProduct& product, const std::string& paymentId, int number, bool test);
    void LogPurchase(const FBProduct& product);

    FacebookCanvas& canvas;
    IapController* _iapController = nullptr;
    std::map<std::string, FBPaymentStatus> _payments;  // by their ids
};

}  // namespace shop
