#pragma once

#include <deque>
#include <filesystem>
#include <string>
#include <vector>

#include "engine/base/Json.h"
#include "engine/base/Ref.h"
#include "shop/store/Store.h"

namespace tools {

// The store of this machine. Nobody pays, but all else is as on a phone: it answers on later steps,
// keeps the orders of each device, and hands over at each start what was never confirmed. Whoever
// has signed out leaves theirs behind until they are back. The orders lie in the servers' book,
// where the game server sees whether one is a true one.
//
// It can be told how the next purchases go: "store cancels" in a script, NextPurchase in a test.
class LocalStore : public shop::Store, public engine::Referable {
public:
    enum class Way {
        Works,
        Cancels,  // the player changes their mind
        Fails,
        Twice,  // the same purchase is handed over twice
        Never   // ... or only at the next start
    };
    static inline std::deque<Way> NextPurchases;
    static inline float Delay = 0;  // seconds until it answers

    // The servers' book. Empty: the orders are forgotten with the game.
    static inline std::filesystem::path File;

    // All orders, of all devices: id, device, buyer, product, signature, confirmed.
    static engine::Json::Items Orders() { return Ask("SELECT * FROM store_orders"); }
    static engine::Json::Items Ask(const std::string& statement,
                                   const engine::Json::Items& values = {});

    std::string Name() const override { return "GooglePlay"; }
    void Initialize(std::vector<Wanted> wanted, shop::IStoreListener& listener) override;
    const std::vector<shop::StoreProduct>& Products() const override { return products; }
    void InitiatePurchase(const std::string& id) override;
    void ConfirmPendingPurchase(const std::string& transactionID) override;

    static std::string ReceiptOf(const engine::Json& order);  // one of Orders()

private:
    void Open();
    void HandOver(const engine::Json& order);
    void Buy(const shop::StoreProduct& product);

    std::vector<shop::StoreProduct> products;
    shop::IStoreListener* listener = nullptr;
};

}  // namespace tools
