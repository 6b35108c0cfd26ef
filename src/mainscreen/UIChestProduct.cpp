#include "core/products/InfinityLivesSource.h"
#include "core/products/Product.h"
#include "core/products/UnlimitedLivesReward.h"
#include "mainscreen/UIBaseProduct.h"

namespace mainscreen {

// What comes out of a chest.
class UIChestProduct : public UIBaseProduct {
    REFLECTED(UIBaseProduct)

    void SetOrigin(core::BaseProduct* product) override {
        UIBaseProduct::SetOrigin(product);
        if (text) {
            auto* counted = dynamic_cast<core::Product*>(product);
            bool isTime = counted && dynamic_cast<core::InfinityLivesSource*>(counted->Source());
            text->SetText(isTime ? core::UnlimitedLivesReward::GetLeftTime(product->Count())
                                 : "x" + std::to_string(product->Count()));
        }
    }
};

FIELDS(UIChestProduct)

}  // namespace mainscreen
