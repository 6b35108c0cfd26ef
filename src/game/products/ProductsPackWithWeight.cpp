#include "game/products/ProductsPackWithWeight.h"

namespace game {

FIELDS(ProductsPackWithWeight, m_Weight)

}  // namespace game
