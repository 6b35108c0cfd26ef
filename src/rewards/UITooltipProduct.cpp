#include "rewards/UITooltipProduct.h"

namespace rewards {

FIELDS(UITooltipProduct, art)

void UITooltipProduct::SetOrigin(game::Product& product, const engine::PictureName& picture) {
    SetOrigin(&product);
    art->picture = picture;
}

}  // namespace rewards
