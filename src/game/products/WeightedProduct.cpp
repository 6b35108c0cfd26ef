#include "game/products/WeightedProduct.h"

namespace game {

FIELDS(WeightedProduct, m_Weight)

std::unique_ptr<Product> WeightedProduct::Clone(int count) const {
    auto clone = std::make_unique<WeightedProduct>(*this);
    clone->SetCount(count);
    return clone;
}

}  // namespace game
