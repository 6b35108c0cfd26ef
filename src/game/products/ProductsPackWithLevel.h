#pragma once

#include "game/products/ProductsPack.h"

namespace game {

// One of several, for a level or step.
class ProductsPackWithLevel : public ProductsPack {
    REFLECTED(ProductsPack)

    int Level() const { return m_Level; }

private:
    int m_Level = 0;
};

}  // namespace game
