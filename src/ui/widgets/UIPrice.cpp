#include "ui/widgets/UIPrice.h"

#include "engine/scene/SceneObject.h"

namespace ui {

FIELDS(UIPrice, price, icon, priceText, button)

void UIPrice::Refresh(const settings::Price& newPrice) {
    price = newPrice;
    const bool hasPrice = price.value != -1;
    if (button) {
        button->Object().SetActive(hasPrice);
    }
    if (hasPrice) {
        icon->picture = price.GetIcon();
        priceText->SetText(std::to_string(price.value));
    }
}

}  // namespace ui
