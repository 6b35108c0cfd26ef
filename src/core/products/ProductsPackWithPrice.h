#pragma once

#include "core/products/ProductsPack.h"

namespace core {

// Sold for coins. Whoever sells it tracks its products one by one, with the price.
class ProductsPackWithPrice : public ProductsPack {
    REFLECTED(ProductsPack)

    int Price() const { return m_Price; }

private:
    int m_Price = 0;
};

}  // namespace core
