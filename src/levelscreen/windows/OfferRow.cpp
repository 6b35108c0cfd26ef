/*
 * Rebuilds the row with a copy of each product's own display.
 */
#include "levelscreen/windows/OfferRow.h"

#include "core/util/InstantiateExtension.h"
#include "game/products/UIBaseProduct.h"

namespace levelscreen {

void OfferRow::Show(engine::SceneObject& row, game::ProductsPackWithPrice& offer) {
    row.DestroyChildren();
    // By reference, because SetOrigin gets the address of the offer's own product. Those without a
    // display are left out.
    for (game::Product& product : offer.Products()) {
        if (game::UIBaseProduct* original = product.Source()->GetUI()) {
            core::InstantiateExtension::InstantiateClone(
                *original, row, core::Sibling::SetAsLastSibling, core::CopyIs::On)
                .SetOrigin(&product);
        }
    }
}

}  // namespace levelscreen
