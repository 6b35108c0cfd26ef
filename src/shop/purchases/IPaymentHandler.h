#pragma once

#include <string>

#include "core/util/IEventHandler.h"

namespace shop {

class IAPProduct;

enum class TXN_RESULT { NoResult, Authorized, Refused, Canceled, Pending, Error };

// Hears of everything that is bought for money: EventManager::AddHandler(this).
class IPaymentHandler : public core::IEventHandler {
public:
    virtual void SendTransaction(IAPProduct& /*product*/) {}
    // `product` is null when it isn't sold any more.
    virtual void ResultTransaction(IAPProduct* /*product*/, TXN_RESULT /*result*/,
                                   const std::string& /*purchaseName*/,
                                   const std::string& /*paymentId*/, bool /*test*/) {}
};

}  // namespace shop
