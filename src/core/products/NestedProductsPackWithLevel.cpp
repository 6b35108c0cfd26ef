/*
 * Registers the inherited m_ChildPacks as the reflected field of this pack.
 */
#include "core/products/NestedProductsPackWithLevel.h"

namespace core {

FIELDS(NestedProductsPackWithLevel, m_ChildPacks)

}  // namespace core
