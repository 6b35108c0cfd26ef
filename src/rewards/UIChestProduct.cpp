#include "game/products/InfinityLivesSource.h"
#include "game/products/Product.h"
#include "game/products/UIBaseProduct.h"
#include "game/products/UnlimitedLivesReward.h"

namespace rewards {

// What comes out of a chest.
class UIChestProduct : public game::UIBaseProduct {
    REFLECTED(game::UIBaseProduct)

    void SetOrigin(game::BaseProduct* product) override {
        game::UIBaseProduct::SetOrigin(product);
        if (text) {
            auto* counted = dynamic_cast<game::Product*>(product);
            bool isTime = counted && dynamic_cast<game::InfinityLivesSource*>(counted->Source());
            text->SetText(isTime ? game::UnlimitedLivesReward::GetLeftTime(product->Count())
                                 : "x" + std::to_string(product->Count()));
        }
    }
};

FIELDS(UIChestProduct)

}  // namespace rewards
