#include "rewards/UITooltipProduct.h"

namespace rewards {

FIELDS(UITooltipProduct, art)

void UITooltipProduct::SetOrigin(game::Product& product, const engine::PictureName& picture) {
    SetOrigin(&product);
    art->picture = picture;
}

// There may be room for it when it comes.
bool UITooltipProduct::IsAvailable() const {
    const auto* product = dynamic_cast<const game::Product*>(Origin());
    return product && !product->IsVoid();
}

}  // namespace rewards
