/*
 * Registers the inherited m_ChildPacks as the reflected field of this pack.
 */
#include "core/products/NestedProductsPackWithPrice.h"

namespace core {

FIELDS(NestedProductsPackWithPrice, m_ChildPacks)

}  // namespace core
