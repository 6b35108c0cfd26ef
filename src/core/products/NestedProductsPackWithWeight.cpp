/*
 * Registers the child packs and lists them for a draw by weight.
 */
#include "core/products/NestedProductsPackWithWeight.h"

namespace core {

FIELDS(NestedProductsPackWithWeight, m_ChildPacks)

WeightedList<ProductsPackWithWeight*> NestedProductsPackWithWeight::WeightedPacks() {
    WeightedList<ProductsPackWithWeight*> all;
    for (ProductsPackWithWeight& pack : ChildPacks()) {
        // Pointers to the packs themselves, so the list mustn't outlive them.
        all.push_back(&pack);
    }
    return all;
}

}  // namespace core
