#pragma once

#include "engine/canvas/Button.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "settings/Price.h"

namespace ui {

// What something costs: the picture of the currency and the amount, usually on a button. The part
// PriceButton has one.
class UIPrice : public engine::Component {
    REFLECTED(engine::Component)

    settings::Price price;
    engine::Ref<engine::Image> icon;
    engine::Ref<engine::Label> priceText;
    engine::Ref<engine::Button> button;  // may be left out

    // -1 is no price: the button goes.
    void Refresh(const settings::Price& newPrice);
};

}  // namespace ui
