#pragma once

#include <vector>

#include "rewards/UITooltipProduct.h"

namespace events {

// What a gift holds: one thing with its number, or two beside each other.
class UIGiftPictures : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<rewards::UITooltipProduct> only;  // without it the first of several
    engine::Refs<rewards::UITooltipProduct> several;

    void Show(const std::vector<game::Product>& products);

    template <class Pack>
    void ShowPack(Pack& pack) {
        Show({pack.Products().begin(), pack.Products().end()});
    }

private:
    std::vector<game::Product> shown;
};

}  // namespace events
