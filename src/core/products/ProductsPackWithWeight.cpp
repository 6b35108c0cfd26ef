/*
 * Registers m_Weight, the value that Weight() returns for a draw.
 */
#include "core/products/ProductsPackWithWeight.h"

namespace core {

FIELDS(ProductsPackWithWeight, m_Weight)

}  // namespace core
