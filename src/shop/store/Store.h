#pragma once

#include <functional>
#include <memory>
#include <string>
#include <vector>

namespace shop {

// A product as the phone's store has it, and the purchase of it that isn't finished yet.
struct StoreProduct {
    std::string id;               // our key
    std::string storeSpecificId;  // the store's own
    bool availableToPurchase = false;
    double localizedPrice = 0;
    std::string isoCurrencyCode;
    std::string localizedPriceString;  // "1,99 €"
    std::string transactionID;
    std::string receipt;
};

enum class PurchaseProcessingResult {
    Complete,  // the store forgets the purchase
    Pending    // it hands it over again at each start, until it is confirmed
};

enum class PurchaseFailureReason { UserCancelled, Other };

class Store;

// Who sells by way of a store. Every call comes on a later step than what caused it.
class IStoreListener {
public:
    virtual ~IStoreListener() = default;

    virtual void OnInitialized(Store& store) = 0;
    virtual void OnInitializeFailed(const std::string& reason) = 0;
    virtual PurchaseProcessingResult ProcessPurchase(const StoreProduct& product) = 0;
    virtual void OnPurchaseFailed(const StoreProduct& product, PurchaseFailureReason reason) = 0;
};

// The store of the phone that the game runs on: its own side of selling. docs/phones.md tells what
// a build for phones has to bring.
class Store {
public:
    struct Wanted {
        std::string id;
        std::string storeSpecificId;
        float priceUSD = 0;  // for a store that has no prices of its own
    };

    // "GooglePlay", "AmazonApps" or "AppleAppStore"
    virtual std::string Name() const = 0;

    virtual ~Store() = default;

    // Again whenever there are more products. Then it also hands over what was paid for but never
    // confirmed. The listener lives as long as the store.
    virtual void Initialize(std::vector<Wanted> products, IStoreListener& listener) = 0;

    virtual const std::vector<StoreProduct>& Products() const = 0;
    const StoreProduct* Find(const std::string& id) const;  // null when it doesn't sell that

    virtual void InitiatePurchase(const std::string& id) = 0;
    virtual void ConfirmPendingPurchase(const std::string& transactionID) = 0;

    // What was bought long ago comes once more. False: this store has no such thing.
    virtual bool RestoreTransactions(std::function<void(bool success)>) { return false; }
    // What was bought on the store's own pages before the game was there.
    virtual std::vector<StoreProduct> TakePromotedPurchases() { return {}; }

    // The one of this machine. A build for phones sets another before the game starts.
    static Store& Current();
    static inline std::unique_ptr<Store> (*Make)() = nullptr;
};

}  // namespace shop
