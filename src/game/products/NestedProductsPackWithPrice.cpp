#include "game/products/NestedProductsPackWithPrice.h"

namespace game {

FIELDS(NestedProductsPackWithPrice, m_ChildPacks)

}  // namespace game
