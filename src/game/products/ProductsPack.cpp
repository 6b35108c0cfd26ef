#include "game/products/ProductsPack.h"

namespace game {

FIELDS(ProductsPack, m_Products)

}  // namespace game
