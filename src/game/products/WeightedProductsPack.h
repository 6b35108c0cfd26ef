#pragma once

#include "core/util/WeightedList.h"
#include "game/products/BaseGenericProductsPack.h"
#include "game/products/WeightedProduct.h"

namespace game {

// Products of which one is drawn. Use() and Track() mean them all: to give one, draw it and use
// that alone.
class WeightedProductsPack : public BaseGenericProductsPack<WeightedProduct> {
    REFLECTED(BaseGenericProductsPack<WeightedProduct>)

    int RandomIndex() const { return m_RandomIndex; }  // of the one drawn last, by who keeps it
    void SetRandomIndex(int index) { m_RandomIndex = index; }

    core::WeightedList<WeightedProduct*> WeightedProducts();
    std::vector<BaseProduct*> GetBaseProducts() override;  // one, drawn anew in each call
    // All, heavy ones more often among the first, and the place of each in Products().
    std::vector<Product*> GetWeightedProducts(std::vector<int>& indexes);

private:
    int m_RandomIndex = -1;
};

}  // namespace game
