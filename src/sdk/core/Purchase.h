#pragma once

#include <string>

#include "sdk/core/CustomParams.h"

namespace sdk {

// Something was bought for money.
struct Purchase {
    double Price = 0;
    std::string Currency;
    std::string ProductId;
    std::string TransactionId;
    std::string TriggerId;
    std::string TriggerSourceId;

    CustomParams toCustomParams() const;
};

}  // namespace sdk
