/*
 * Carries one purchase for money, with currency and booster balances from before and after it, so
 * the change is the difference of the two maps.
 */
#pragma once

#include <map>
#include <string>

#include "core/types/BoosterType.h"

namespace shop {
class IAPProduct;
}  // namespace shop

namespace analytics {

// Something was bought for money, or almost.
struct DTOBuyIap {
    // Not owned here, and null until it is set.
    const shop::IAPProduct* iapProduct = nullptr;
    std::string purchaseName;
    float price = 0;
    int levelId = 0;
    std::string sourceId;
    std::string sourceTypeId;
    std::map<int, int> preCurrencyBalance;
    std::map<int, int> postCurrencyBalance;
    std::map<core::BoosterType, int> preBoosterBalance;
    std::map<core::BoosterType, int> postBoosterBalance;
    int friendsCount = 0;
    bool newDepositor = false;
    std::string internalTransactionId;
    std::string transactionId;
};

}  // namespace analytics
