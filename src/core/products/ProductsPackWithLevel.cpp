/*
 * Registers m_Level as the field this pack adds to its base.
 */
#include "core/products/ProductsPackWithLevel.h"

namespace core {

FIELDS(ProductsPackWithLevel, m_Level)

}  // namespace core
