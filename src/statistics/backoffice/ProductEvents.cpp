/*
 * Reports each product that the player receives or spends as one event, tied to the level they are
 * at. NewEvent supplies the common data, the product supplies the rest, and Add files the event
 * under the running session.
 */
#include "analytics/AnalyticsConstants.h"
#include "game/Place.h"
#include "game/products/DTOProduct.h"
#include "statistics/backoffice/OstrelBackofficeAnalyticsController.h"

namespace statistics {

void OstrelBackofficeAnalyticsController::ProductMovements(const game::DTOProduct& product) {
    const game::PlayedLevel& level = game::Place::Level();
    const std::string attempt = match3Internal.GetInternalId(level.type, level.key, level.number);
    // Without a source of its own a movement is put down to the current level: at level 12 an
    // empty id becomes "12".
    const std::string source = product.movement_source_id.empty() ? std::to_string(level.number)
                                                                  : product.movement_source_id;
    EventParams event = NewEvent(ProductMovementEventParams);
    // The price is given in coins, so the payment product is fixed to "1", the name under which
    // SetResourceData reports coins too.
    event.Set({{"movement_source_id", source},
               {"movement_source_type_id", product.movement_source_type_id},
               {"product_action_id", product.product_action_id},
               {"product_count", product.amount},
               {"product_id", std::to_string(product.productId)},
               {"product_name", product.productName},
               {"offer_id", product.offerId},
               {"keyid", attempt},
               {"quest_order_id", 1},
               {"payment_amount_1", product.priceCoins},
               {"payment_product_id_1", "1"},
               {"payment_product_name_1", "Coins"}});
    event.SetAttribute(1, analytics::AnalyticsConstants::GS_BONUS, product.isReward ? 1 : 0);
    // The placement and the attempt id below travel as names of their slots; the value 0 only
    // fills the other half.
    event.SetAttribute(2, product.ads_placement, 0);
    event.SetAttribute(9, attempt, 0);
    SetTestGroup(event);
    Add(std::move(event));
}

}  // namespace statistics
