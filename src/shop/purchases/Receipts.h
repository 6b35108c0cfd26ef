#pragma once

#include <optional>
#include <string>

namespace shop {

// What the phones' stores give for a purchase: texts in texts. Null for what isn't one. None of it
// is logged: who has a receipt can claim what was paid for.
struct GoogleReceipt {
    std::string Payload;
    std::string JSON;
    std::string Signature;
    std::string TransactionId;
    std::string OrderId;
    std::string ProductId;  // the store's

    static std::optional<GoogleReceipt> Read(const std::string& receipt);
};

struct AppStoreReceipt {
    std::string Payload;
    std::string TransactionId;

    static std::optional<AppStoreReceipt> Read(const std::string& receipt);
};

}  // namespace shop
