#include "mainscreen/UIBaseProduct.h"

namespace mainscreen {

FIELDS(UIBaseProduct, endPointId, duplicate, text, canvasGroup, assetReferences)

void UIBaseProduct::SetOrigin(game::BaseProduct* product) {
    origin = product;
    if (assetReferences) {
        assetReferences->LoadAssets();
    }
}

}  // namespace mainscreen
