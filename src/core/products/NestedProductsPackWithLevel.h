#pragma once

#include "core/products/NestedProductsPack.h"
#include "core/products/ProductsPackWithLevel.h"

namespace core {

// A pack for each level or step.
class NestedProductsPackWithLevel : public NestedProductsPack<ProductsPackWithLevel> {
    REFLECTED(NestedProductsPack<ProductsPackWithLevel>)
};

}  // namespace core
