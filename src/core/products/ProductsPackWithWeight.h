#pragma once

#include "core/products/ProductsPack.h"
#include "core/util/IWeightObject.h"

namespace core {

// One of several, of which one is drawn.
class ProductsPackWithWeight : public ProductsPack, public IWeightObject {
    REFLECTED(ProductsPack)

    float Weight() const override { return m_Weight; }

private:
    float m_Weight = 0;
};

}  // namespace core
