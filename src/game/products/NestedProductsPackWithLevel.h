#pragma once

#include "game/products/NestedProductsPack.h"
#include "game/products/ProductsPackWithLevel.h"

namespace game {

// A pack for each level or step.
class NestedProductsPackWithLevel : public NestedProductsPack<ProductsPackWithLevel> {
    REFLECTED(NestedProductsPack<ProductsPackWithLevel>)
};

}  // namespace game
