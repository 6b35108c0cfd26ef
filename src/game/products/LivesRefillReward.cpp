#include "game/products/LivesRefillReward.h"

#include "analytics/AnalyticsConstants.h"
#include "game/Lives.h"

namespace game {

using analytics::AnalyticsConstants;

void LivesRefillReward::ReceiveReward() {
    Lives::Instance()->RefillHearts();
}

std::pair<int, std::string> LivesRefillReward::GetProduct() const {
    return {AnalyticsConstants::GS_PRODUCT_LIVES_ID, AnalyticsConstants::GS_PRODUCT_LIVES};
}

std::pair<int, int> LivesRefillReward::GetProductBalance() const {
    return {AnalyticsConstants::GS_PRODUCT_LIVES_ID, Lives::Instance()->GetHearts()};
}

}  // namespace game
