#pragma once

#include "ui/windows/UIBaseProduct.h"

namespace rewards {

// A card in a chest, with a product on it.
class UIAnimatedCard : public engine::Component {
    REFLECTED(engine::Component)
    engine::Ref<engine::RectTransform> uiProductRoot;  // here the chest puts the product's view

    void Init(ui::UIBaseProduct* product) { uiProduct = product; }
    ui::UIBaseProduct* UIProduct() const { return uiProduct; }

private:
    engine::Ref<ui::UIBaseProduct> uiProduct;
};

}  // namespace rewards
