#pragma once

#include "shop/purchases/MobileStorePaymentSystem.h"

namespace shop {

// The game server can't ask this store: what it hands over is given at once, and counts as a test.
class AmazonStorePaymentSystem : public MobileStorePaymentSystem {
public:
    int GetPaymentMethodId() const override { return 9; }

    PurchaseProcessingResult ProcessPurchase(const StoreProduct& bought) override {
        CloseWaitWindow();
        ConfirmPurchase(bought, true);
        return PurchaseProcessingResult::Pending;  // until the save has it
    }

protected:
    std::string GetPlatformName() const override { return "amazon"; }
    std::optional<std::string> GetPayload(const std::string& receipt) const override {
        return receipt;
    }
};

}  // namespace shop
