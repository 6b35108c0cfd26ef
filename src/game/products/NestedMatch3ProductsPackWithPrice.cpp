#include "game/products/NestedMatch3ProductsPackWithPrice.h"

#include "analytics/AnalyticsConstants.h"
#include "match3/levels/LevelLoadController.h"

namespace game {

FIELDS(NestedMatch3ProductsPackWithPrice)

int NestedMatch3ProductsPackWithPrice::SourceTypeId() const {
    int own = BaseProductsPack::SourceTypeId();
    return own == -1 ? analytics::AnalyticsConstants::GetMovementSourceId(
                           match3::LevelLoadController::Match3Type)
                     : own;
}

}  // namespace game
