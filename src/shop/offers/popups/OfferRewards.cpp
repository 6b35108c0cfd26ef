#include "shop/offers/popups/OfferRewards.h"

#include <algorithm>

#include "engine/base/Format.h"
#include "engine/canvas/LayoutGroup.h"
#include "engine/data/Assets.h"
#include "game/products/ProductsConstants.h"
#include "game/products/RewardsList.h"
#include "ui/toolkit/UIControlledLayout.h"

namespace shop {

using engine::SceneObject;

static game::UIBaseProduct* MakeView(game::Product& product, const SpecialOfferSO& look,
                                     SceneObject& parent) {
    const std::string name =
        engine::Format(look.rewardPrefabNameTemplate, product.Source()->ProductName());
    auto* view = game::RewardsList::InstantiatePrefab(product, name, parent);
    if (view && view->text) {
        view->text->SetStyle("shared:bar");  // light, as the prices beside it
    }
    return view;
}

// What is made for a list fills the place of a whole offer too.
static void Enlarge(SceneObject& view, const engine::RectTransform& place) {
    const engine::Vec2 own = view.Rect()->LocalRect().Size();
    const engine::Vec2 room = place.LocalRect().Size();
    const float scale = std::min(room.x / own.x, room.y / own.y);
    if (scale > 1) {
        view.SetScale({scale, scale, 1});
    }
}

void OfferRewards::Place(game::ProductsPack& pack, const SpecialOfferSO& look,
                         ui::UIElementPlacement& places) {
    for (engine::RectTransform* place : places.positions) {
        place->Object().DestroyChildren();
        place->Object().SetActive(false);
    }
    int next = 0;
    for (game::Product& product : pack.Products()) {
        engine::RectTransform& place = places.GetPosition(next++);
        if (auto* view = MakeView(product, look, place.Object())) {
            Enlarge(view->Object(), place);
        }
    }
}

static void MakePlus(const SpecialOfferSO& look, SceneObject& parent) {
    const std::string file = engine::Format("{0}/{1}", game::ProductsConstants::REWARD_PREFABS,
                                            engine::Format(look.rewardPrefabNameTemplate, "plus"));
    if (engine::Assets::Has(file)) {
        engine::Assets::Get<engine::Template>(file)->Make(&parent);
    }
}

void OfferRewards::Line(game::ProductsPack& pack, const SpecialOfferSO& look, SceneObject& line,
                        Between between) {
    line.DestroyChildren();
    bool isFirst = true;
    for (game::Product* product : game::RewardsList::GetNotCoinsReward(pack)) {
        if (!isFirst && between == Between::Plus) {
            MakePlus(look, line);
        }
        MakeView(*product, look, line);
        isFirst = false;
    }
    if (auto* layout = line.Get<ui::UIControlledLayout>()) {
        layout->GetChilds();
        layout->CalculateLayout();
    } else {
        engine::LayoutGroup::LayOut(line);
    }
}

}  // namespace shop
