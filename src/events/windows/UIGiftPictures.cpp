#include "events/windows/UIGiftPictures.h"

#include "game/products/Present.h"
#include "rewards/UIRewardTooltipPopup.h"
#include "ui/windows/UIMainController.h"

namespace events {

using rewards::UITooltipProduct;

FIELDS(UIGiftPictures, only, several)

static void ShowOn(UITooltipProduct& view, game::Product* product) {
    auto* pictures = ui::Window<rewards::UIRewardTooltipPopup>();
    view.Object().SetActive(product && pictures);
    if (product && pictures) {
        view.SetOrigin(*product, pictures->GiftPrefab(*product));
    }
}

void UIGiftPictures::Show(const std::vector<game::Product>& products) {
    shown = game::Present::Of(products);
    const bool isOne = only && shown.size() == 1;
    if (only) {
        ShowOn(*only, isOne ? &shown[0] : nullptr);
    }
    for (std::size_t i = 0; i < several.size(); ++i) {
        ShowOn(*several[i], !isOne && i < shown.size() ? &shown[i] : nullptr);
    }
}

}  // namespace events
