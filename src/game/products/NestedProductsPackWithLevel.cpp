#include "game/products/NestedProductsPackWithLevel.h"

namespace game {

FIELDS(NestedProductsPackWithLevel, m_ChildPacks)

}  // namespace game
