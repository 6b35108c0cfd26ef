#include "mainscreen/ProductViews.h"

#include "core/util/InstantiateExtension.h"
#include "engine/base/Random.h"

namespace mainscreen {

ui::UIBaseProduct* ProductViews::Make(game::Product& product, engine::SceneObject& place) {
    ui::UIBaseProduct* original = product.Source()->GetUI();
    if (!original) {
        return nullptr;
    }
    ui::UIBaseProduct& view = core::InstantiateExtension::InstantiateClone(
        *original, place, core::Sibling::SetAsLastSibling, core::CopyIs::On);
    view.SetOrigin(&product);
    return &view;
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

}  // namespace mainscreen
