#pragma once

#include <deque>
#include <optional>
#include <string>
#include <vector>

#include "account/ValidationResponse.h"
#include "engine/base/Ref.h"
#include "shop/purchases/IPaymentSystem.h"
#include "shop/store/Store.h"

namespace shop {

// A receipt that the game server hasn't looked at yet.
struct IAPPendingItem {
    StoreProduct Product;
    std::string Payload;
    account::DepositDTO DepositData;
};

// Buying in the phone's store. Nobody gets anything on the game's own word, and nothing is lost or
// given twice, whenever the game ends:
//
//     1. The player has paid. The store hands the purchase over, at each start, until it is
//        confirmed.
//     2. The game server looks at the receipt. Without an answer it is asked again later.
//     3. The player gets it, and the save remembers the transaction.
//     4. Only when that save is on the disk is the purchase confirmed.
class MobileStorePaymentSystem : public IPaymentSystem,
                                 public IStoreListener,
                                 public engine::Referable {
public:
    // --- for the game
    void InitializePaymentSystem(IapController& controller) override;
    bool IsInitialized() const override { return isInitialized; }
    void BuyProduct(IAPProduct& product) override;
    bool IsRestorePurchasesRequired() const override { return false; }
    void RestorePurchases() override;
    std::unique_ptr<IAPProduct> CreateProductByStoreData(const IAPProductData& data) override;
    std::unique_ptr<IAPProduct> CreateProductBySpecialOffer(ISpecialOfferProduct& offer) override;
    void ValidateNext() override;

    // --- for the store
    void OnInitialized(Store& store) override;
    void OnInitializeFailed(const std::string& reason) override;
    PurchaseProcessingResult ProcessPurchase(const StoreProduct& bought) override;
    void OnPurchaseFailed(const StoreProduct& product, PurchaseFailureReason reason) override;

protected:
    // What the game server wants to see of a receipt; null for one that isn't a receipt.
    virtual std::optional<std::string> GetPayload(const std::string& receipt) const = 0;
    virtual std::string GetPlatformName() const = 0;
    virtual std::string GetTransactionID(const StoreProduct& bought) const {
        return bought.transactionID;
    }

    // A true receipt may still be one of something cheaper.
    virtual bool IsReceiptOf(const StoreProduct& /*bought*/) const { return true; }

    void ConfirmPurchase(const StoreProduct& bought, bool test);
    bool Validate(const StoreProduct& bought);  // false for what isn't a receipt
    static void CloseWaitWindow();

private:
    struct Granted {
        StoreProduct bought;
        bool test = false;
    };

    IAPProduct* FindProduct(const StoreProduct& bought) const;
    account::DepositDTO Describe(const StoreProduct& bought, const std::string& payload) const;
    void OnValidated(const IAPPendingItem& item, account::ValidationResult result);
    std::string GetLedgerID(const StoreProduct& bought) const;
    void Grant(const Granted& purchase);
    void ConfirmWhatIsSaved();
    void OpenWaitWindow();

    IapController* _iapController = nullptr;
    bool isInitialized = false;
    bool _isValidatingNow = false;
    std::deque<IAPPendingItem> _pendingItems;
    std::vector<std::string> receivedReceipts;  // since the game began
    std::vector<Granted> granted;               // but not yet known to be saved
    int waits = 0;                              // how often the player had to, so far
};

}  // namespace shop
