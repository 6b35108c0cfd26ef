#include "ui/windows/UIBaseProduct.h"

namespace ui {

FIELDS(UIBaseProduct, endPointId, duplicate, text, canvasGroup, assetReferences)

void UIBaseProduct::SetOrigin(game::BaseProduct* product) {
    origin = product;
    if (assetReferences) {
        assetReferences->LoadAssets();
    }
}

}  // namespace ui
