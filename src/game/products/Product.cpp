#include "game/products/Product.h"

#include "game/products/BaseProductsPack.h"
#include "game/products/DTOProduct.h"

namespace game {

using analytics::AnalyticsConstants;

FIELDS(Product, m_Source)

std::unique_ptr<Product> Product::Clone(int count) const {
    auto clone = std::make_unique<Product>(*this);
    clone->m_Count = count;
    return clone;
}

DTOProduct Product::Movement(int productActionId) const {
    const BaseProductsPack* pack = ParentProductsPack();
    return {.productId = m_Source->ProductId(),
            .productName = m_Source->ProductName(),
            .product_action_id = productActionId,
            .movement_source_type_id = pack ? pack->SourceTypeId() : 0,
            .movement_source_id = pack ? pack->SourceId() : "",
            .amount = m_Count,
            .isReward = productActionId == AnalyticsConstants::GS_PRODUCT_ACTION_RECEIVED_AS_REWARD,
            .product_balance = m_Source->GetProductBalance(),
            .triggerId = pack ? pack->Key() : "",
            .triggerSourceId = pack ? pack->SourceId() : "",
            .action = AnalyticsConstants::ProductMovementAction::Rewarded};
}

bool Product::IsVoid() const {
    return dynamic_cast<const ITrackIfCanBeDone*>(m_Source.Get()) && !CanBeUsed();
}

void Product::Track(int productActionId) {
    if (!IsVoid()) {
        Movement(productActionId).Report();
    }
    if (auto* tracking = dynamic_cast<ISourceWithTrack*>(m_Source.Get())) {
        tracking->Track(*this);
    }
}

void Product::Track(int productActionId, const std::string& adsPlacement) {
    DTOProduct movement = Movement(productActionId);
    movement.ads_placement = adsPlacement;
    movement.Report();
}

void Product::Track(int productActionId, int coins) {
    DTOProduct movement = Movement(productActionId);
    movement.priceCoins = coins;
    movement.Report();
}

}  // namespace game
