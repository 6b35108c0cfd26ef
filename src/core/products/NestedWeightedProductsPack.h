#pragma once

#include "core/products/NestedProductsPack.h"
#include "core/products/WeightedProductsPack.h"

namespace core {

// From each of its packs one product is drawn.
class NestedWeightedProductsPack : public NestedProductsPack<WeightedProductsPack> {
    REFLECTED(NestedProductsPack<WeightedProductsPack>)

    // Who keeps `randomIndexes` gets the same products again. When they don't fit the packs, new
    // ones are drawn.
    std::vector<Product*> GetWeightedProducts(std::vector<int>& randomIndexes);

private:
    void DrawIndexes(std::vector<int>& randomIndexes);
};

}  // namespace core
