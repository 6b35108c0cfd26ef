#include "rewards/UITooltipProduct.h"

namespace rewards {

FIELDS(UITooltipProduct, art)

void UITooltipProduct::SetOrigin(game::Product& product, const engine::PictureName& picture) {
    SetOrigin(&product);
    art->picture = picture;
}

bool UITooltipProduct::IsAvailable() const {
    const auto* product = dynamic_cast<const game::Product*>(Origin());
    return product && product->Source()->IsPromised();
}

}  // namespace rewards
