/*
 * Gives the pack's source id, with -1 replaced by the analytics id for the level's type. It asks
 * BaseProductsPack directly, past any override in between.
 */
#include "match3/products/NestedMatch3ProductsPackWithPrice.h"

#include "analytics/AnalyticsConstants.h"
#include "match3/levels/choice/LevelLoadController.h"

namespace match3 {

FIELDS(NestedMatch3ProductsPackWithPrice)

int NestedMatch3ProductsPackWithPrice::SourceTypeId() const {
    int own = game::BaseProductsPack::SourceTypeId();
    return own == -1 ? analytics::AnalyticsConstants::GetMovementSourceId(
                           match3::LevelLoadController::Match3Type)
                     : own;
}

}  // namespace match3
