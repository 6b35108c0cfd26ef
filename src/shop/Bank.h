#pragma once

#include <functional>
#include <string>

#include "core/util/GenericConstant.h"

namespace shop {

// Where a purchase began, for statistics. A window that can lead to the bank has one in its file:
// "source match3 1, OutOfMoves 3".
struct PurchaseSource {
    REFLECTED()
    core::IntConstant buySourceTypeId;
    core::IntConstant buySourceId;
};

// The way there for who is short of coins, and back again.
struct Bank {
    // From the purse, or after a visit. There may be no bank: then a price beyond the purse is
    // pale.
    static bool MayPay(int price);

    // `comeBack` is called when it closes, whatever was bought.
    static void Visit(const PurchaseSource& from, const std::string& itemId,
                      std::function<void()> comeBack);
};

}  // namespace shop
