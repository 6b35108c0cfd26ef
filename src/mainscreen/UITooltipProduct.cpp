#include "mainscreen/UITooltipProduct.h"

namespace mainscreen {

FIELDS(UITooltipProduct, art)

void UITooltipProduct::SetOrigin(game::Product& product, const engine::PictureName& picture) {
    SetOrigin(&product);
    art->picture = picture;
}

}  // namespace mainscreen
