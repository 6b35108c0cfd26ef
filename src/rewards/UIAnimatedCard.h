#pragma once

#include "game/products/UIBaseProduct.h"

namespace rewards {

// A card in a chest, with a product on it.
class UIAnimatedCard : public engine::Component {
    REFLECTED(engine::Component)
    engine::Ref<engine::RectTransform> uiProductRoot;  // here the chest puts the product's view

    void Init(game::UIBaseProduct* product) { uiProduct = product; }
    game::UIBaseProduct* UIProduct() const { return uiProduct; }

private:
    engine::Ref<game::UIBaseProduct> uiProduct;
};

}  // namespace rewards
