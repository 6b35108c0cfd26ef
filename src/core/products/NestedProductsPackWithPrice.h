#pragma once

#include "core/products/NestedProductsPack.h"
#include "core/products/ProductsPackWithPrice.h"

namespace core {

// Packs to choose from, each for its price.
class NestedProductsPackWithPrice : public NestedProductsPack<ProductsPackWithPrice> {
    REFLECTED(NestedProductsPack<ProductsPackWithPrice>)
};

}  // namespace core
