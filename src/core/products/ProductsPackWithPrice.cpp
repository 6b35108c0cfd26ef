/*
 * Registers m_Price, which the pack has on top of its products.
 */
#include "core/products/ProductsPackWithPrice.h"

namespace core {

FIELDS(ProductsPackWithPrice, m_Price)

}  // namespace core
