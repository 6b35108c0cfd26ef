#pragma once

#include "game/products/NestedProductsPackWithPrice.h"

namespace game {

// Sold in levels: with an m_SourceTypeId of -1 it comes from whatever kind of level is played.
class NestedMatch3ProductsPackWithPrice : public NestedProductsPackWithPrice {
    REFLECTED(NestedProductsPackWithPrice)

    int SourceTypeId() const override;
};

}  // namespace game
