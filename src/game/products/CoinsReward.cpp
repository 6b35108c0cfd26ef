#include "game/products/CoinsReward.h"

#include "analytics/AnalyticsConstants.h"
#include "game/Purse.h"

namespace game {

using analytics::AnalyticsConstants;

void CoinsReward::ReceiveReward() {
    Purse::Instance()->AddRewardCoins(GetAmount());
}

std::pair<int, std::string> CoinsReward::GetProduct() const {
    return {AnalyticsConstants::GS_PRODUCT_GOLD_ID, AnalyticsConstants::GS_PRODUCT_GOLD};
}

std::pair<int, int> CoinsReward::GetProductBalance() const {
    return {AnalyticsConstants::GS_PRODUCT_GOLD_ID, Purse::Instance()->GetCoins()};
}

}  // namespace game
