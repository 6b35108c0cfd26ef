#include "game/products/NestedProductsPackWithWeight.h"

namespace game {

FIELDS(NestedProductsPackWithWeight, m_ChildPacks)

core::WeightedList<ProductsPackWithWeight*> NestedProductsPackWithWeight::WeightedPacks() {
    core::WeightedList<ProductsPackWithWeight*> all;
    for (ProductsPackWithWeight& pack : ChildPacks()) {
        all.push_back(&pack);
    }
    return all;
}

}  // namespace game
