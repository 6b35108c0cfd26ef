#pragma once

#include "core/products/BaseGenericProductsPack.h"
#include "core/products/WeightedProduct.h"
#include "core/util/WeightedList.h"

namespace core {

// Products of which one is drawn. Use() and Track() mean them all: to give one, draw it and use
// that alone.
class WeightedProductsPack : public BaseGenericProductsPack<WeightedProduct> {
    REFLECTED(BaseGenericProductsPack<WeightedProduct>)

    int RandomIndex() const { return m_RandomIndex; }  // of the one drawn last, by who keeps it
    void SetRandomIndex(int index) { m_RandomIndex = index; }

    WeightedList<WeightedProduct*> WeightedProducts();
    std::vector<BaseProduct*> GetBaseProducts() override;  // one, drawn anew in each call
    // All, heavy ones more often among the first, and the place of each in Products().
    std::vector<Product*> GetWeightedProducts(std::vector<int>& indexes);

private:
    int m_RandomIndex = -1;
};

}  // namespace core
