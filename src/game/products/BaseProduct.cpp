#include "game/products/BaseProduct.h"

namespace game {

FIELDS(BaseProduct, m_Count)

}  // namespace game
