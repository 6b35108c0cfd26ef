#pragma once

#include "core/util/IWeightObject.h"
#include "game/products/ProductsPack.h"

namespace game {

// One of several, of which one is drawn.
class ProductsPackWithWeight : public ProductsPack, public core::IWeightObject {
    REFLECTED(ProductsPack)

    float Weight() const override { return m_Weight; }

private:
    float m_Weight = 0;
};

}  // namespace game
