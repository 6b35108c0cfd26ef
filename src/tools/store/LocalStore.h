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
// keeps its orders in a file, and hands over at each start what was never confirmed. The game
// server looks into the same file to see whether an order is a true one.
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

    // Beside the accounts of the game server. Empty: the orders are forgotten with the game.
    static inline std::filesystem::path File;

    std::string Name() const override { return "GooglePlay"; }
    void Initialize(std::vector<Wanted> wanted, shop::IStoreListener& listener) override;
    const std::vector<shop::StoreProduct>& Products() const override { return products; }
    void InitiatePurchase(const std::string& id) override;
    void ConfirmPendingPurchase(const std::string& transactionID) override;

    static std::string ReceiptOf(const engine::Json& order);  // as it stands in the file

private:
    void Open();
    void HandOver(const engine::Json& order);
    void Buy(const shop::StoreProduct& product);
    engine::Json ReadOrders() const;
    void WriteOrders(const engine::Json& orders);

    std::vector<shop::StoreProduct> products;
    shop::IStoreListener* listener = nullptr;
    engine::Json forgotten = engine::Json::List();  // the orders when there is no file
};

}  // namespace tools
