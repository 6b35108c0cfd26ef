#pragma once

#include "core/products/BaseGenericProductsPack.h"

namespace core {

//     ProductsPack
//       m_Key DailyBonus1, m_SourceId DailyBonus, m_SourceTypeId 19
//       m_Products
//         - 50 products/Coins
class ProductsPack : public BaseGenericProductsPack<Product> {
    REFLECTED(BaseGenericProductsPack<Product>)
};

}  // namespace core
