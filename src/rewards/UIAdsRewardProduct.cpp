#include "ui/windows/UIBaseProduct.h"

namespace rewards {

// What watching a video brings: "x3".
class UIAdsRewardProduct : public ui::UIBaseProduct {
    REFLECTED(ui::UIBaseProduct)

    void SetOrigin(game::BaseProduct* product) override {
        ui::UIBaseProduct::SetOrigin(product);
        text->SetText("x" + std::to_string(product->Count()));
    }
};

FIELDS(UIAdsRewardProduct)

}  // namespace rewards
