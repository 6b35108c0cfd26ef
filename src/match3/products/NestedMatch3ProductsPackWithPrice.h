#pragma once

#include "game/products/NestedProductsPackWithPrice.h"

namespace match3 {

// Sold in levels: with an m_SourceTypeId of -1 it comes from whatever kind of level is played.
class NestedMatch3ProductsPackWithPrice : public game::NestedProductsPackWithPrice {
    REFLECTED(game::NestedProductsPackWithPrice)

    int SourceTypeId() const override;
};

}  // namespace match3
