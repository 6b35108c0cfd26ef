#include "game/products/UIBaseProduct.h"

namespace game {

FIELDS(UIBaseProduct, endPointId, duplicate, text, canvasGroup, assetReferences)

void UIBaseProduct::SetOrigin(BaseProduct* product) {
    origin = product;
    if (assetReferences) {
        assetReferences->LoadAssets();
    }
}

}  // namespace game
