#pragma once

#include "game/products/NestedProductsPack.h"
#include "game/products/WeightedProductsPack.h"

namespace game {

// From each of its packs one product is drawn.
class NestedWeightedProductsPack : public NestedProductsPack<WeightedProductsPack> {
    REFLECTED(NestedProductsPack<WeightedProductsPack>)

    // Who keeps `randomIndexes` gets the same products again. When they don't fit the packs, new
    // ones are drawn.
    std::vector<Product*> GetWeightedProducts(std::vector<int>& randomIndexes);

private:
    void DrawIndexes(std::vector<int>& randomIndexes);
};

}  // namespace game
