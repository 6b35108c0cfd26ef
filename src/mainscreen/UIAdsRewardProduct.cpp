#include "mainscreen/UIBaseProduct.h"

namespace mainscreen {

// What watching a video brings: "x3".
class UIAdsRewardProduct : public UIBaseProduct {
    REFLECTED(UIBaseProduct)

    void SetOrigin(game::BaseProduct* product) override {
        UIBaseProduct::SetOrigin(product);
        text->SetText("x" + std::to_string(product->Count()));
    }
};

FIELDS(UIAdsRewardProduct)

}  // namespace mainscreen
