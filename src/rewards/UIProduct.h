#pragma once

#include "game/products/Product.h"
#include "game/products/UIBaseProduct.h"

namespace rewards {

// With how many there are of it, or for how long it lasts.
class UIProduct : public game::UIBaseProduct {
    REFLECTED(game::UIBaseProduct)

    int minCountToShowText = 0;  // so many, or fewer, need no number

    void SetOrigin(game::BaseProduct* product) override;
    void SetText(const game::Product& product);
};

}  // namespace rewards
