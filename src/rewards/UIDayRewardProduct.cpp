#include "engine/base/Format.h"
#include "game/products/UIBaseProduct.h"
#include "ui/toolkit/IfThere.h"

namespace rewards {

// What a day of the story brings.
class UIDayRewardProduct : public game::UIBaseProduct {
    REFLECTED(game::UIBaseProduct)

    std::string countFormat = "x{0}";

    void SetOrigin(game::BaseProduct* product) override {
        game::UIBaseProduct::SetOrigin(product);
        ui::SetTextIfThere(text, engine::Format(countFormat, product->Count()));
    }
};

FIELDS(UIDayRewardProduct, countFormat)

}  // namespace rewards
