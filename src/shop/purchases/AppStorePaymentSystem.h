#pragma once

#include "shop/purchases/MobileStorePaymentSystem.h"
#include "shop/purchases/Receipts.h"

namespace shop {

class AppStorePaymentSystem : public MobileStorePaymentSystem {
public:
    int GetPaymentMethodId() const override { return 10; }

    // What the player bought on the store's pages before the game was there.
    void ProcessPromotedPurchases() {
        for (const StoreProduct& bought : Store::Current().TakePromotedPurchases()) {
            Validate(bought);
        }
    }

protected:
    std::string GetPlatformName() const override { return "ios"; }
    std::optional<std::string> GetPayload(const std::string& receipt) const override {
        std::optional<AppStoreReceipt> read = AppStoreReceipt::Read(receipt);
        return read ? std::optional(read->Payload) : std::nullopt;
    }
};

}  // namespace shop
