#pragma once

#include "game/products/BaseGenericProductsPack.h"

namespace game {

//     ProductsPack
//       m_Key DailyBonus1, m_SourceId DailyBonus, m_SourceTypeId 19
//       m_Products
//         - 50 products/Coins
class ProductsPack : public BaseGenericProductsPack<Product> {
    REFLECTED(BaseGenericProductsPack<Product>)
};

}  // namespace game
