#include "game/products/ProductsPackWithLevel.h"

namespace game {

FIELDS(ProductsPackWithLevel, m_Level)

}  // namespace game
