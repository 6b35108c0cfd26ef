#pragma once

#include "shop/purchases/MobileStorePaymentSystem.h"
#include "shop/purchases/Receipts.h"

namespace shop {

class GoogleStorePaymentSystem : public MobileStorePaymentSystem {
public:
    int GetPaymentMethodId() const override { return 9; }

protected:
    std::string GetPlatformName() const override { return "android"; }
    std::optional<std::string> GetPayload(const std::string& receipt) const override {
        std::optional<GoogleReceipt> read = GoogleReceipt::Read(receipt);
        return read ? std::optional(read->Payload) : std::nullopt;
    }
    std::string GetTransactionID(const StoreProduct& bought) const override {
        std::optional<GoogleReceipt> read = GoogleReceipt::Read(bought.receipt);
        return read ? read->OrderId : bought.transactionID;
    }
    bool IsReceiptOf(const StoreProduct& bought) const override {
        std::optional<GoogleReceipt> read = GoogleReceipt::Read(bought.receipt);
        return read && (read->ProductId == bought.id || read->ProductId == bought.storeSpecificId);
    }
};

}  // namespace shop
