#pragma once

#include "mainscreen/UIBaseProduct.h"

namespace ui {

// A card in a chest, with a product on it.
class UIAnimatedCard : public engine::Component {
    REFLECTED(engine::Component)
    engine::Ref<engine::RectTransform> uiProductRoot;  // here the chest puts the product's view

    void Init(mainscreen::UIBaseProduct* product) { uiProduct = product; }
    mainscreen::UIBaseProduct* UIProduct() const { return uiProduct; }

private:
    engine::Ref<mainscreen::UIBaseProduct> uiProduct;
};

}  // namespace ui
