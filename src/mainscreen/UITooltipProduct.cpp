#include "mainscreen/UITooltipProduct.h"

#include "engine/scene/Template.h"

namespace mainscreen {

FIELDS(UITooltipProduct, container)

void UITooltipProduct::SetOrigin(game::BaseProduct* product) {
    Clear();
    UIProduct::SetOrigin(product);
}

void UITooltipProduct::SetOrigin(game::Product& product, const engine::Template& artTemplate) {
    SetOrigin(&product);
    art = &artTemplate.Make(container);
}

void UITooltipProduct::Clear() {
    if (art) {
        art->Destroy();
    }
}

}  // namespace mainscreen
