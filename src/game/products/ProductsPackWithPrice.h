#pragma once

#include "game/products/ProductsPack.h"

namespace game {

// Sold for coins. Whoever sells it tracks its products one by one, with the price.
class ProductsPackWithPrice : public ProductsPack {
    REFLECTED(ProductsPack)

    int Price() const { return m_Price; }

private:
    int m_Price = 0;
};

}  // namespace game
