/*
 * Registers m_Products as the one reflected field that ProductsPack adds.
 */
#include "core/products/ProductsPack.h"

namespace core {

FIELDS(ProductsPack, m_Products)

}  // namespace core
