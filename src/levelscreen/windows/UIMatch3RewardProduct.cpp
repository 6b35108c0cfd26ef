#include "engine/scene/SceneObject.h"
#include "ui/windows/UIBaseProduct.h"

namespace levelscreen {

// What goes on with a level: "+5".
class UIMatch3RewardProduct : public ui::UIBaseProduct {
    REFLECTED(ui::UIBaseProduct)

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
