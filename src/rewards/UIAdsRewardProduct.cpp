#include "game/products/UIBaseProduct.h"

namespace rewards {

// What watching a video brings: "x3".
class UIAdsRewardProduct : public game::UIBaseProduct {
    REFLECTED(game::UIBaseProduct)

    void SetOrigin(game::BaseProduct* product) override {
        game::UIBaseProduct::SetOrigin(product);
        text->SetText("x" + std::to_string(product->Count()));
    }
};

FIELDS(UIAdsRewardProduct)

}  // namespace rewards
