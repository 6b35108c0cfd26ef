#include "rewards/UIRewardTooltipPopup.h"

#include <algorithm>

#include "engine/scene/RectTransform.h"
#include "game/products/Present.h"
#include "game/products/ProductsPack.h"
#include "ui/windows/UIMainController.h"

namespace rewards {

FIELDS(UIRewardTooltipPopup::Art, id, picture)
FIELDS(UIRewardTooltipPopup, prefabs, giftTemplate, container, defaultPivot)
FIELDS(UIRewardTooltipPopupWithText, text)

void UIRewardTooltipPopup::CreateWindow() {
    uiGiftsPool =
        std::make_unique<core::ObjectsPool<UITooltipProduct>>(*giftTemplate, container.Get());
    giftTemplate->Object().SetActive(false);
    UIPopupWindow::CreateWindow();
}

void UIRewardTooltipPopup::Show(game::BaseProductsPack* pack, const engine::SceneObject& present) {
    auto* products = dynamic_cast<game::ProductsPack*>(pack);
    auto* tooltip = products ? ui::Window<UIRewardTooltipPopup>() : nullptr;
    if (tooltip) {
        tooltip->SetData(products->Products(), present);
        tooltip->OpenWindow();
    }
}

void UIRewardTooltipPopup::SetData(const std::vector<game::Product>& products,
                                   const engine::SceneObject& at, engine::Vec2 pivot) {
    while (!activeUiGifts.empty()) {
        activeUiGifts.back()->Object().SetActive(false);
        uiGiftsPool->Push(*activeUiGifts.back());
        activeUiGifts.pop_back();
    }
    container->Rect()->SetPivot(pivot);
    present = &at;
    LieOverPresent();
    shown = game::Present::Of(products);
    for (game::Product& product : shown) {
        UITooltipProduct& line = uiGiftsPool->Pop();
        activeUiGifts.emplace_back(&line);
        line.SetOrigin(product, GiftPrefab(product));
        line.Object().SetActive(line.IsAvailable());
    }
}

// Wherever it goes when the screen is turned, and as large as its window: upright screens show some
// of them larger.
void UIRewardTooltipPopup::LieOverPresent() {
    if (!present) {
        return;
    }
    const auto* window = present->FindAbove<ui::UIBaseWindow>();
    const float scale = window ? window->Object().WorldScale().x / Object().WorldScale().x : 1;
    windowBase->SetScale({scale, scale, 1});
    windowBase->SetWorldPosition(present->WorldPosition());
    // The arrow stays over the present, the paper on the screen.
    constexpr float Edge = 12;
    engine::RectTransform& paper = *container->Rect();
    const float x = windowBase->Position().x;
    const float room = (Object().Rect()->Size().x - paper.Size().x * scale) / 2 - Edge;
    const float shown = room > 0 ? std::clamp(x, -room, room) : 0;
    paper.SetAnchoredPosition({(shown - x) / scale, paper.AnchoredPosition().y});
}

const engine::PictureName& UIRewardTooltipPopup::GiftPrefab(const game::Product& product) const {
    const std::string& id = product.Source()->Id();
    auto fitting = std::ranges::find_if(
        prefabs, [&id](const Art& art) { return id.find(art.id) != std::string::npos; });
    return fitting == prefabs.end() ? prefabs.at(0).picture : fitting->picture;
}

}  // namespace rewards
