#pragma once

#include <map>
#include <memory>
#include <set>
#include <string>

#include "core/types/BoosterType.h"
#include "core/util/GenericConstant.h"
#include "core/util/MonoSingleton.h"
#include "shop/purchases/IAPProductsStorage.h"
#include "shop/purchases/IPaymentHandler.h"

namespace shop {

struct PurchaseSource;

// Everything that is bought for money goes through here:
//
//     purchases.SetSource(source, itemId);  // where the player came from, for statistics
//     purchases.BuyProductID(product);
//
// What comes of it the IPaymentHandlers hear.
class IapController : public core::MonoSingleton<IapController> {
    REFLECTED(core::MonoSingleton<IapController>)

    IAPProductsStorage ProductsStorage;
    std::unique_ptr<IPaymentSystem> PaymentSystem;
    engine::Event<> OnInitialized;  // the store has opened

    void Init() override;
    void ReadAdditionalProductsData();

    // With the offers that there are now. The store answers later.
    void InitializePaymentSystem();
    bool TryInitializePaymentSystem();  // false: not yet
    bool IsInitialized() const { return PaymentSystem->IsInitialized(); }

    std::vector<IAPProduct*> GetAvaliableProducts() const {
        return ProductsStorage.GetBankProducts();
    }
    // Something that isn't sold in the bank: to the rest of the shop it is an offer. Null when the
    // store has no such thing.
    static IAPProduct* FindOfferProduct(const std::string& key);
    bool IsBeingBought(const IAPProduct& product) const {
        return beingBought.contains(product.Key);
    }
    // Until the store has said how that went, a second call buys nothing.
    void BuyProductID(IAPProduct& product);
    // To whoever waits in vain: nothing is lost.
    static void SayThatItIsOnItsWay();
    bool IsPurchased(const std::string& key) const;  // an offer, in this version of it or later
    void RestorePurchases() { PaymentSystem->RestorePurchases(); }
    void GiveOwed();  // what was paid for in a save that is played no more

    // --- where the next purchase comes from. It stays, also after a restart, until somebody knows
    // better.
    void SetSource(const PurchaseSource& from, const std::string& itemId);
    void SetCurrentItemId(const std::string& id);
    void SetCurrentSourceIDConst(const core::IntConstant& source);
    void SetCurrentSourceTypeIDConst(const core::IntConstant& type);
    const std::string& CurrentItemId() const { return currentItemId; }
    const std::string& CurrentSourceId() const { return currentSourceIDConst.key; }
    const std::string& CurrentSourceTypeId() const { return currentSourceTypeIDConst.key; }
    // ... and what it gives. That is the shop, unless somebody says otherwise.
    int MovementSourceTypeId = 0;
    std::string MovementSourceId;

    // --- called by the payment system. There may be no such product any more.
    void OnPaymentSystemInitialized();
    void SendTransaction(IAPProduct& product);
    // Before something is given: whoever delivers it again can ask the history for its id.
    static void RememberTransaction(const std::string& id, const IAPProduct& product);
    void OnProductAuthorized(IAPProduct* product, const std::string& purchaseName,
                             const std::string& paymentId, bool test);
    void OnProductRefuse(IAPProduct* product, const std::string& purchaseName,
                         const std::string& paymentId) {
        ResultTransaction(product, TXN_RESULT::Refused, purchaseName, paymentId, false);
    }
    void OnProductPending(IAPProduct* product, const std::string& purchaseName,
                          const std::string& paymentId) {
        ResultTransaction(product, TXN_RESULT::Pending, purchaseName, paymentId, false);
    }
    void OnProductError(IAPProduct* product, const std::string& purchaseName,
                        const std::string& paymentId) {
        ResultTransaction(product, TXN_RESULT::Error, purchaseName, paymentId, false);
    }
    void OnProductCancel(IAPProduct* product, const std::string& purchaseName,
                         const std::string& paymentId) {
        ResultTransaction(product, TXN_RESULT::Canceled, purchaseName, paymentId, false);
    }
    void ResultTransaction(IAPProduct* product, TXN_RESULT result, const std::string& purchaseName,
                           const std::string& paymentId, bool test);

private:
    // What the player owned when the last purchase began.
    struct Balance {
        std::map<int, int> currency;
        std::map<core::BoosterType, int> boosters;
        static Balance Now();
    };

    void ReadProducts(const char* file,
                      void (IAPProductsStorage::*add)(std::shared_ptr<IAPProduct>));
    void Report(IAPProduct& product, TXN_RESULT result, const std::string& purchaseName,
                const std::string& paymentId, bool test);
    void ReportProducts(IAPProduct& product, const std::string& purchaseName);

    void WhenServerAnswers();

    std::string currentItemId;
    core::IntConstant currentSourceIDConst;
    core::IntConstant currentSourceTypeIDConst;
    std::set<std::string> beingBought;  // keys of products
    Balance before;
    bool preDepositor = false;  // it may be the first one
};

}  // namespace shop
