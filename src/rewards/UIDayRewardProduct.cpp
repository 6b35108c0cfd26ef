#include "engine/base/Format.h"
#include "ui/toolkit/IfThere.h"
#include "ui/windows/UIBaseProduct.h"

namespace rewards {

// What a day of the story brings.
class UIDayRewardProduct : public ui::UIBaseProduct {
    REFLECTED(ui::UIBaseProduct)

    std::string countFormat = "x{0}";

    void SetOrigin(game::BaseProduct* product) override {
        ui::UIBaseProduct::SetOrigin(product);
        ui::SetTextIfThere(text, engine::Format(countFormat, product->Count()));
    }
};

FIELDS(UIDayRewardProduct, countFormat)

}  // namespace rewards
