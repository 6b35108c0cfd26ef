#include "engine/scene/SceneObject.h"
#include "game/products/UIBaseProduct.h"

namespace levelscreen {

// What goes on with a level: "+5".
class UIMatch3RewardProduct : public game::UIBaseProduct {
    REFLECTED(game::UIBaseProduct)

    int minValueForShowText = 1;  // so many, or fewer, need no number

    void SetOrigin(game::BaseProduct* product) override {
        UIBaseProduct::SetOrigin(product);
        if (text) {
            text->Object().SetActive(product->Count() > minValueForShowText);
            text->SetText("+" + std::to_string(product->Count()));
        }
    }
};

FIELDS(UIMatch3RewardProduct, minValueForShowText)

}  // namespace levelscreen
