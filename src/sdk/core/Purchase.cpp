#include "sdk/core/Purchase.h"

namespace sdk {

CustomParams Purchase::toCustomParams() const {
    CustomParams params;
    params.PutDouble("Amount", Price);
    params.PutString("Currency", Currency);
    params.PutString("ProductId", ProductId);
    params.PutString("TransactionId", TransactionId);
    params.PutString("TriggerId", TriggerId);
    params.PutString("TriggerSourceId", TriggerSourceId);
    return params;
}

}  // namespace sdk
