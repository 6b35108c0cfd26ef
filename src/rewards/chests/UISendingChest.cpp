#include "rewards/chests/UISendingChest.h"

#include "rewards/ProductViews.h"
#include "rewards/SceneObjectExtensions.h"

namespace rewards {

using engine::PathKind;
using engine::Sequence;
using engine::Tween;

FIELDS(UISendingChest, m_TooltipPosition, m_ProductsRoot, m_SpawnPosition, m_Placements,
       startMoveDuration, endMoveDuration)

void UISendingChest::SendRewards() {
    sequence = Sequence();
    for (std::size_t i = 0; i < Products().size(); ++i) {
        if (game::UIBaseProduct* view = ProductViews::Make(*Products()[i], *m_ProductsRoot)) {
            m_UIProducts.emplace_back(view);
            sequence.Insert(0, FlightOf(*Products()[i], view->Object(), i));
        }
    }
    sequence.Call(this, [this] {
        m_UIProducts.clear();
        CompleteSend();
        Close();
    });
    StartSend();
}

Sequence UISendingChest::FlightOf(const game::Product& product, engine::SceneObject& view,
                                  std::size_t number) const {
    constexpr float Seed = 0.1f;  // so small does it come out
    const engine::SceneObject& place =
        ProductViews::PlaceOf(number, m_Placements, *m_SpawnPosition);
    view.SetWorldPosition(m_SpawnPosition->WorldPosition());
    view.SetScale({Seed, Seed, 1});

    Sequence flight;
    flight.Append(SceneObjectExtensions::FlyToPoint(view, *m_SpawnPosition, place,
                                                    startMoveDuration, PathKind::CatmullRom));
    flight.Join(Tween::Scale(view, 1, startMoveDuration));
    if (auto* counter = SceneObjectExtensions::GetItemOnGameUIByProductSource(product.Source())) {
        flight.Append(SceneObjectExtensions::FlyToPoint(view, place, *counter, endMoveDuration,
                                                        PathKind::CatmullRom));
    }
    flight.Call(&view, [&view] { view.Destroy(); });
    return flight;
}

}  // namespace rewards
