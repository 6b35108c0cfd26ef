#pragma once

#include "game/products/NestedProductsPack.h"
#include "game/products/ProductsPackWithPrice.h"

namespace game {

// Packs to choose from, each for its price.
class NestedProductsPackWithPrice : public NestedProductsPack<ProductsPackWithPrice> {
    REFLECTED(NestedProductsPack<ProductsPackWithPrice>)
};

}  // namespace game
