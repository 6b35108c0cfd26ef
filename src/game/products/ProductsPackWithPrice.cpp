#include "game/products/ProductsPackWithPrice.h"

namespace game {

FIELDS(ProductsPackWithPrice, m_Price)

}  // namespace game
