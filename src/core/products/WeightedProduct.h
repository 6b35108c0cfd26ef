#pragma once

#include "core/products/Product.h"
#include "core/util/IWeightObject.h"

namespace core {

// One that is drawn from a pack: "- 50 products/Coins 3" comes three times as often as one with 1.
class WeightedProduct : public Product, public IWeightObject {
    REFLECTED(Product)

    float Weight() const override { return m_Weight; }
    std::unique_ptr<Product> Clone(int count) const override;

private:
    float m_Weight = 0;
};

}  // namespace core
