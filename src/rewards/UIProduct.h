#pragma once

#include "game/products/Product.h"
#include "ui/windows/UIBaseProduct.h"

namespace rewards {

// With how many there are of it, or for how long it lasts.
class UIProduct : public ui::UIBaseProduct {
    REFLECTED(ui::UIBaseProduct)

    int minCountToShowText = 0;  // so many, or fewer, need no number

    void SetOrigin(game::BaseProduct* product) override;
    void SetText(const game::Product& product);
};

}  // namespace rewards
