#include "levelscreen/windows/OfferRow.h"

#include "core/util/InstantiateExtension.h"
#include "ui/windows/UIBaseProduct.h"

namespace levelscreen {

void OfferRow::Show(engine::SceneObject& row, game::ProductsPackWithPrice& offer) {
    row.DestroyChildren();
    for (game::Product& product : offer.Products()) {
        if (ui::UIBaseProduct* original = product.Source()->GetUI()) {
            core::InstantiateExtension::InstantiateClone(
                *original, row, core::Sibling::SetAsLastSibling, core::CopyIs::On)
                .SetOrigin(&product);
        }
    }
}

}  // namespace levelscreen
