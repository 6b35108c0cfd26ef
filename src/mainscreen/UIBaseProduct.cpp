#include "mainscreen/UIBaseProduct.h"

namespace mainscreen {

FIELDS(UIBaseProduct, endPointId, duplicate, text, canvasGroup, assetReferences)

void UIBaseProduct::SetOrigin(core::BaseProduct* product) {
    origin = product;
    if (assetReferences) {
        assetReferences->LoadAssets();
    }
}

}  // namespace mainscreen
