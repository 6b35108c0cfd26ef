#pragma once

#include <vector>

#include "rewards/UITooltipProduct.h"

namespace events {

// What a gift holds: one thing with its number, or two beside each other.
class UIGiftPictures : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<rewards::UITooltipProduct> only;  // without it the first of several
    engine::Refs<rewards::UITooltipProduct> several;

    void Show(const std::vector<game::Product*>& products);

    template <class Pack>
    void ShowPack(Pack& pack) {
        std::vector<game::Product*> products;
        for (auto& product : pack.Products()) {
            if (!product.Source()->IsOwned()) {
                products.push_back(&product);
            }
        }
        Show(products);
    }
};

}  // namespace events
