#pragma once

#include "core/products/NestedProductsPack.h"
#include "core/products/ProductsPackWithWeight.h"
#include "core/util/WeightedList.h"

namespace core {

// Packs of which one is drawn.
class NestedProductsPackWithWeight : public NestedProductsPack<ProductsPackWithWeight> {
    REFLECTED(NestedProductsPack<ProductsPackWithWeight>)

    WeightedList<ProductsPackWithWeight*> WeightedPacks();
};

}  // namespace core
