#include "rewards/ProductViews.h"

#include "analytics/AnalyticsConstants.h"
#include "core/util/InstantiateExtension.h"
#include "engine/base/Random.h"
#include "game/products/PendingGrant.h"
#include "ui/widgets/UIFlightElement.h"

namespace rewards {

game::UIBaseProduct* ProductViews::Make(game::Product& product, engine::SceneObject& place) {
    game::UIBaseProduct* original = product.Source()->GetUI();
    if (!original) {
        return nullptr;
    }
    game::UIBaseProduct& view = core::InstantiateExtension::InstantiateClone(
        *original, place, core::Sibling::SetAsLastSibling, core::CopyIs::On);
    view.SetOrigin(&product);
    return &view;
}

void ProductViews::Give(const game::Product& product, game::UIBaseProduct* view) {
    auto grant = game::PendingGrant::Add(
        product, analytics::AnalyticsConstants::GS_PRODUCT_ACTION_RECEIVED_AS_REWARD);
    auto* flight = view ? view->Object().Get<ui::UIFlightElement>() : nullptr;
    if (!flight || !flight->Send([grant] { grant->Settle(); })) {
        grant->Settle();
    }
}

engine::SceneObject& ProductViews::PlaceOf(std::size_t product,
                                           const engine::Refs<engine::SceneObject>& places,
                                           engine::SceneObject& without) {
    const int count = static_cast<int>(places.size());
    if (count == 0) {
        return without;
    }
    if (product < places.size()) {
        return *places[product];
    }
    return *places[count < 2 ? 0 : engine::Random::Decoration().Range(0, count - 1)];
}

}  // namespace rewards
