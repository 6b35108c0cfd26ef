#pragma once

#include "core/util/WeightedList.h"
#include "game/products/NestedProductsPack.h"
#include "game/products/ProductsPackWithWeight.h"

namespace game {

// Packs of which one is drawn.
class NestedProductsPackWithWeight : public NestedProductsPack<ProductsPackWithWeight> {
    REFLECTED(NestedProductsPack<ProductsPackWithWeight>)

    core::WeightedList<ProductsPackWithWeight*> WeightedPacks();
};

}  // namespace game
