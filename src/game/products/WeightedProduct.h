#pragma once

#include "core/util/IWeightObject.h"
#include "game/products/Product.h"

namespace game {

// One that is drawn from a pack: "- 50 products/Coins 3" comes three times as often as one with 1.
class WeightedProduct : public Product, public core::IWeightObject {
    REFLECTED(Product)

    float Weight() const override { return m_Weight; }
    std::unique_ptr<Product> Clone(int count) const override;

private:
    float m_Weight = 0;
};

}  // namespace game
