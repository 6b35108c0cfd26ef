/*
 * Takes a store's receipt apart, layer by layer. The outer JSON holds the payload as text; for
 * Google that text is JSON again, with the purchase as a third JSON text under "json".
 * GoogleReceipt therefore starts with AppStoreReceipt::Read for the outer layer.
 */
#include "shop/purchases/Receipts.h"

#include "engine/base/Json.h"
#include "engine/base/Log.h"

namespace shop {

using engine::Json;

// JSON that isn't an object is refused as well: "[1]" parses, but has no names to look up.
static std::optional<Json> Parse(const std::string& text) {
    std::string error;
    std::optional<Json> json = Json::Parse(text, error);
    if (!json || !json->IsObject()) {
        engine::Log::Error("TrackIOSPurchase parse receipt error: {0}", error);
        return std::nullopt;
    }
    return json;
}

std::optional<AppStoreReceipt> AppStoreReceipt::Read(const std::string& receipt) {
    std::optional<Json> json = Parse(receipt);
    // Only the payload is required; an empty TransactionID passes.
    if (!json || (*json)["Payload"].Text().empty()) {
        return std::nullopt;
    }
    return AppStoreReceipt{(*json)["Payload"].Text(), (*json)["TransactionID"].Text()};
}

std::optional<GoogleReceipt> GoogleReceipt::Read(const std::string& receipt) {
    std::optional<AppStoreReceipt> outer = AppStoreReceipt::Read(receipt);
    // A layer is parsed only if the one around it was readable, so the check of the last one
    // covers all three.
    std::optional<Json> payload = outer ? Parse(outer->Payload) : std::nullopt;
    std::optional<Json> bought = payload ? Parse((*payload)["json"].Text()) : std::nullopt;
    if (!bought) {
        return std::nullopt;
    }
    return GoogleReceipt{.Payload = outer->Payload,
                         .JSON = (*payload)["json"].Text(),
                         .Signature = (*payload)["signature"].Text(),
                         .TransactionId = outer->TransactionId,
                         .OrderId = (*bought)["orderId"].Text(),
                         .ProductId = (*bought)["productId"].Text()};
}

}  // namespace shop
