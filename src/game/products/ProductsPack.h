#pragma once

#include "game/products/BaseGenericProductsPack.h"

namespace game {

//     ProductsPack
//       m_Key trainingDay1Reward, m_SourceId Story, m_SourceTypeId 4
//       m_Products
//         - 40 products/Coins
class ProductsPack : public BaseGenericProductsPack<Product> {
    REFLECTED(BaseGenericProductsPack<Product>)
};

}  // namespace game
